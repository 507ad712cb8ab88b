namespace Tarvo.Core;

/// <summary>Moments at which the whole timeline stands still until the player taps.</summary>
public sealed class WaitClickTrack : TimelineTrack
{
    /// <param name="template">The object that hears of the click; null unless given.</param>
    public WaitClickTrack PauseAt(float time, WaitClickBehaviour? template = null) =>
        With(new(time, 0, template ?? new() { HasToPause = true }));

    public WaitClickTrack With(WaitClickClip clip)
    {
        Add(clip);
        return this;
    }
}
