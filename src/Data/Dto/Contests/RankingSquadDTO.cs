namespace Tarvo.Data.DTO;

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
