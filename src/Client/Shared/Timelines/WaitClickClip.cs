namespace Tarvo.Core;

/// <summary>The wait begins at the clip's end.</summary>
public sealed class WaitClickClip(float start, float length, WaitClickBehaviour template) : TrackClip(start, length)
{
    public override TimelineBehaviour CreateBehaviour(TimelineTrack track) => template;
}
