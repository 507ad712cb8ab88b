namespace Tarvo.Data.DTO;

/// <summary>The response to opening a quest with items or gems.</summary>
public sealed class QuestReleaseDTO : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}
