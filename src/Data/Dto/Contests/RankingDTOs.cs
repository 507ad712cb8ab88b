/*
 * Combines the ranked lines, the player's own line and the player's updated points. The points lie
 * inside UpdatePlayerEntity and are read through to its user data on each access.
 */
namespace Tarvo.Data.DTO;

/// <summary>A ranking with the player's own line.</summary>
public sealed class RankingDTOs : Record
{
    public IReadOnlyList<RankingDTO> Rankings { get; init; } = [];
    public RankingDTO CurrentPlayerRanking { get; init; } = new();
    public RankingUserDataDTO UpdatePlayerEntity { get; init; } = new();

    /// <summary>The number of ranked players.</summary>
    public int BottomRank { get; init; }

    /// <summary>
    /// Empty if the ranking came without user data.
    /// </summary>
    public IReadOnlyList<ContentsPointDTO> ContentsPoints => UpdatePlayerEntity.UserDataDTO?.ContentsPoints ?? [];
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards => UpdatePlayerEntity.UserDataDTO?.ContentsPointRewards ?? [];
}
