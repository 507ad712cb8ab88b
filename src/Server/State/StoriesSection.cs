namespace Tarvo.Server.State;

/// <summary>The stories that were read.</summary>
public sealed class StoriesSection
{
    public List<StoryDTO> Stories { get; set; } = [];
}
