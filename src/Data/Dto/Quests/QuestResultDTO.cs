namespace Tarvo.Data.DTO;

/// <summary>What one run of a quest dropped.</summary>
public sealed class QuestResultDTO : Record
{
    public IReadOnlyList<RewardItem2DTO> Drops { get; init; } = [];
}
