namespace Tarvo.Server.State;

/// <summary>The stories that the player has read.</summary>
public sealed class StoriesSection
{
    public List<StoryDTO> Stories { get; set; } = [];
}
