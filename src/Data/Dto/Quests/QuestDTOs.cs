namespace Tarvo.Data.DTO;

/// <summary>The quests.</summary>
public sealed class QuestDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
}
