namespace Tarvo.Data.DTO;

/// <summary>A story read to its end.</summary>
public sealed class StoryReadDTOs : ResponseBaseDTO
{
    public IReadOnlyList<StoryDTO> Stories => UserDataDTO?.Stories ?? [];
    public IReadOnlyList<ItemDTO> Items => RewardDTO?.Items ?? [];

    /// <summary>The quest that was won by reading, and those that it opens.</summary>
    public IReadOnlyList<QuestDTO> Quests => UserDataDTO?.Quests ?? [];
}
