namespace Tarvo.Data.DTO;

/// <summary>All possible rewards of a quest.</summary>
public sealed class QuestRewardDTO : Record
{
    public IReadOnlyList<RewardItemDTO> Items { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> FirstClearRewards { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> ClearRewards { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> MissionRewards { get; init; } = [];
}
