namespace Tarvo.Core;

/// <summary>Times at which the whole timeline pauses until the player taps.</summary>
public sealed class WaitClickTrack : TimelineTrack
{
    /// <param name="template">The settings of the pause; by default no object is notified.</param>
    public WaitClickTrack PauseAt(float time, WaitClickBehaviour? template = null) =>
        With(new(time, 0, template ?? new() { HasToPause = true }));

    public WaitClickTrack With(WaitClickClip clip)
    {
        Add(clip);
        return this;
    }
}
