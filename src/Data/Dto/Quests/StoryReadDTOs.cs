namespace Tarvo.Data.DTO;

/// <summary>The response to reading a story to its end.</summary>
public sealed class StoryReadDTOs : ResponseBaseDTO
{
    public IReadOnlyList<StoryDTO> Stories => UserDataDTO?.Stories ?? [];
    public IReadOnlyList<ItemDTO> Items => RewardDTO?.Items ?? [];

    /// <summary>The quest that was cleared by reading, and those that it opens.</summary>
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
}
