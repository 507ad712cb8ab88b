namespace Tarvo.Data.DTO;

/// <summary>The player's mini-game results, in total and per day.</summary>
public sealed class OverallRankingDTO : Record
{
    public DairyRankingDTO Total { get; init; } = new();
    public IReadOnlyList<DairyRankingDTO> Daily { get; init; } = [];
}
