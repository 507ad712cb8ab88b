/*
 * Holds the player's round, rank and points in one tournament. The properties are init-only, so
 * progress arrives as a new object. Each reward that was taken names its points by PointId.
 */
namespace Tarvo.Data.DTO;

/// <summary>The player's progress in a tournament.</summary>
public sealed class TournamentDTO : Record
{
    public long Id { get; init; }
    public string TournamentCode { get; init; } = "";

    /// <summary>The round to play next.</summary>
    public int CurrentLevel { get; init; }
    public int Rank { get; init; }
    public IReadOnlyList<ContentsPointDTO> ContentsPoints { get; init; } = [];
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards { get; init; } = [];
    public IReadOnlyList<QuestRevisedStatusDTO> QuestRevisedStatuses { get; init; } = [];
    public int MissionRewardReceivableCount { get; init; }
}
