namespace Tarvo.Data.DTO;

public sealed class QuestDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
}
