namespace Tarvo.Data.DTO;

/// <summary>All that a quest can give.</summary>
public sealed class QuestRewardDTO : Record
{
    public IReadOnlyList<RewardItemDTO> Items { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> FirstClearRewards { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> ClearRewards { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> MissionRewards { get; init; } = [];
}
