namespace Tarvo.Data.Master;

/// <summary>A line of the story log, made as the player leaves it; never read from a document.</summary>
public sealed class StorySceneLogMaster
{
    public string SpeakerName { get; set; } = "";
    public string Message { get; set; } = "";
}
