namespace Tarvo.Data.DTO;

/// <summary>A quest opened for items or gems.</summary>
public sealed class QuestReleaseDTO : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}
