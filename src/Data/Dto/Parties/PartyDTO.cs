namespace Tarvo.Data.DTO;

/// <summary>The player's party for a battle: up to four squads and a deck of seals. It refers to units and seals by id.</summary>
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

    /// <summary>The content that the party is for.</summary>
    public string PartyKindCode { get; set; } = "";
    public string DialogMessage { get; set; } = "";
    public List<SquadDTO> Squads { get; set; } = [];
    public List<PartyDeckSealDTO> PartySeals { get; set; } = [];

    public static PartyDTO Dummy() => new();

    public void UpdateLeaderIndex(int partyIndex, int positionIndex) => Squad(partyIndex).UpdateLeaderIndex(positionIndex);

    /// <summary>Puts a unit in a position; 0 clears it. The fourth squad is created with its first unit, which leads it.</summary>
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
