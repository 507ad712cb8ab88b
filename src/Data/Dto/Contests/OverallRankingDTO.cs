namespace Tarvo.Data.DTO;

/// <summary>How the player did in the mini game, on the whole and on each day.</summary>
public sealed class OverallRankingDTO : Record
{
    public DairyRankingDTO Total { get; init; } = new();
    public IReadOnlyList<DairyRankingDTO> Daily { get; init; } = [];
}
