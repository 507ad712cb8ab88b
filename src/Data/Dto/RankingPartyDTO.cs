namespace Tarvo.Data.DTO;

/// <summary>Another player's party. Units and seals stand in it by code, because their records are not here.</summary>
public sealed class RankingPartyDTO : Record
{
    public IReadOnlyList<RankingSquadDTO> Squads { get; set; } = [];
    public IReadOnlyList<RankingPartyDeckSealDTO> PartyDeckSeals { get; set; } = [];

    public int TotalPower => Squads.Sum(squad => squad.TotalPower);
    public bool IsNoData => Squads.Count == 0 && PartyDeckSeals.Count == 0;

    public static RankingPartyDTO Dummy() => new();
}

/// <summary>A squad of another player's party, with its power as the server computed it.</summary>
public sealed class RankingSquadDTO : Record
{
    public int Index { get; set; }

    /// <summary>-1 for none.</summary>
    public int LeaderIndex { get; set; }
    public int TotalPower { get; set; }
    public IReadOnlyList<RankingSquadUnitDTO> SquadUnits { get; set; } = [];

    public static RankingSquadDTO Dummy(int positionIndex) => new() { Index = positionIndex, LeaderIndex = -1 };
}

/// <summary>A unit of another player's party.</summary>
public sealed class RankingSquadUnitDTO : Record
{
    public string UnitCode { get; set; } = "";
    public int Index { get; set; }
    public int Level { get; set; }
    public int EvolutionCount { get; set; }
    public int AttainmentCount { get; set; }

    /// <summary>-1 when the server does not tell.</summary>
    public int BondLevel { get; set; } = -1;

    public bool IsLeader { get; private set; }

    public void SetLeader(bool isLeader) => IsLeader = isLeader;
}

/// <summary>A seal of another player's deck.</summary>
public sealed class RankingPartyDeckSealDTO : Record
{
    public string SealCode { get; set; } = "";
    public int Index { get; set; }
    public int Level { get; set; }
    public int LimitBreakCount { get; set; }
}
