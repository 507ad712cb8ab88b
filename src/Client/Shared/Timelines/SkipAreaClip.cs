namespace Tarvo.Core;

public sealed class SkipAreaClip(float start, float length) : TrackClip(start, length)
{
    public override TimelineBehaviour CreateBehaviour(TimelineTrack track) => new SkipAreaBehaviour(End);
}
