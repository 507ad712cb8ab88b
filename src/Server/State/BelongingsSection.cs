namespace Tarvo.Server.State;

/// <summary>Things that a player has once or not at all: codes in the order of getting them.</summary>
public sealed class BelongingsSection
{
    public List<string> Titles { get; set; } = [];
    public List<string> IconFrames { get; set; } = [];
    public List<string> ProfileBackgrounds { get; set; } = [];
    public List<string> Logos { get; set; } = [];
    public List<string> HomeBackgrounds { get; set; } = [];
    public List<string> Stamps { get; set; } = [];
}
