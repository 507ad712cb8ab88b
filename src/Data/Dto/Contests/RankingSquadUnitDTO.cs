namespace Tarvo.Data.DTO;

/// <summary>A unit of another player's party.</summary>
public sealed class RankingSquadUnitDTO : Record
{
    public string UnitCode { get; set; } = "";
    public int Index { get; set; }
    public int Level { get; set; }
    public int EvolutionCount { get; set; }
    public int AttainmentCount { get; set; }

    /// <summary>-1 if the server doesn't say.</summary>
    public int BondLevel { get; set; } = -1;

    public bool IsLeader { get; private set; }

    public void SetLeader(bool isLeader) => IsLeader = isLeader;
}
