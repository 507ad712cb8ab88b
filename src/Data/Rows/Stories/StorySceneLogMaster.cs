namespace Tarvo.Data.Master;

/// <summary>A line of the story log, created when the player moves on. Never read from JSON.</summary>
public sealed class StorySceneLogMaster
{
    public string SpeakerName { get; set; } = "";
    public string Message { get; set; } = "";
}
