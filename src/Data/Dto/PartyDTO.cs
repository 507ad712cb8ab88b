namespace Tarvo.Data.DTO;

/// <summary>What the player takes into a battle: up to four squads and a deck of seals. Units and seals stand in it by id.</summary>
public sealed class PartyDTO : Record
{
    const int LateSquad = 3;

    public PartyDTO() { }

    public PartyDTO(string partyKindCode, List<SquadDTO> squads, List<PartyDeckSealDTO> partySeals)
    {
        PartyKindCode = partyKindCode;
        Squads = squads;
        PartySeals = partySeals;
    }

    /// <summary>Which content the party is for.</summary>
    public string PartyKindCode { get; set; } = "";
    public string DialogMessage { get; set; } = "";
    public List<SquadDTO> Squads { get; set; } = [];
    public List<PartyDeckSealDTO> PartySeals { get; set; } = [];

    public static PartyDTO Dummy() => new();

    public void UpdateLeaderIndex(int partyIndex, int positionIndex) => Squad(partyIndex).UpdateLeaderIndex(positionIndex);

    /// <summary>Puts a unit into a position, or clears it with 0. The fourth squad comes into being with its first unit, its leader.</summary>
    public void UpdateUnitID(int partyIndex, int positionIndex, long unitID)
    {
        var existing = Squads.FindIndex(squad => squad.Index == partyIndex);
        if (partyIndex != LateSquad || (existing >= 0 && Squads[existing].SquadUnits.Count > 0))
        {
            Squad(partyIndex).UpdateUnitID(positionIndex, unitID);
            return;
        }

        List<SquadUnitDTO> units = [.. Enumerable.Range(0, 4).Select(index => new SquadUnitDTO(0, index))];
        units[positionIndex] = new(unitID, positionIndex);
        SquadDTO squad = new(LateSquad, positionIndex, units);
        if (existing >= 0)
            Squads[existing] = squad;
        else
            Squads.Add(squad);
    }

    public void PartyReset() => Squads.ForEach(squad => squad.ResetUnits());

    public void DeckReset() => PartySeals.ForEach(seal => seal.UpdateSealID(0));

    public bool IsDeckNullOrEmpty() => !PartySeals.Exists(seal => seal.SealID >= 1);

    public void SetMessage(string message) => DialogMessage = message;

    SquadDTO Squad(int index) => Squads.First(squad => squad.Index == index);
}

/// <summary>A squad of four positions; one of them leads.</summary>
public sealed class SquadDTO : Record
{
    public SquadDTO() { }

    public SquadDTO(int index, int leaderIndex, List<SquadUnitDTO> squadUnits)
    {
        Index = index;
        LeaderIndex = leaderIndex;
        SquadUnits = squadUnits;
    }

    public int Index { get; set; }
    public int LeaderIndex { get; set; }
    public List<SquadUnitDTO> SquadUnits { get; set; } = [];

    public SquadUnitDTO? GetUnit(int index) => SquadUnits.Find(unit => unit.Index == index);

    public void UpdateUnitID(int positionIndex, long unitID) => SquadUnits.First(unit => unit.Index == positionIndex).UpdateUnitID(unitID);

    public void UpdateLeaderIndex(int index) => LeaderIndex = index;

    public void ResetUnits() => SquadUnits.ForEach(unit => unit.UpdateUnitID(0));
}

/// <summary>A position of a squad; unit 0 leaves it empty.</summary>
public sealed class SquadUnitDTO : Record
{
    public SquadUnitDTO() { }

    public SquadUnitDTO(long unitId, int index)
    {
        UnitID = unitId;
        Index = index;
    }

    [JsonPropertyName("unit_id")]
    public long UnitID { get; set; }
    public int Index { get; set; }

    public bool IsLeader { get; private set; }

    public void UpdateUnitID(long unitID) => UnitID = unitID;

    public void SetIsLeader(bool isLeader) => IsLeader = isLeader;
}

/// <summary>A slot of a seal deck; seal 0 leaves it empty.</summary>
public sealed class PartyDeckSealDTO : Record
{
    public PartyDeckSealDTO() { }

    public PartyDeckSealDTO(long sealId, int index)
    {
        SealID = sealId;
        Index = index;
    }

    [JsonPropertyName("seal_id")]
    public long SealID { get; set; }
    public int Index { get; set; }

    public void UpdateSealID(long id) => SealID = id;
}
