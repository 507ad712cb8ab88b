namespace Tarvo.Core;

/// <summary>Areas of a timeline that can be skipped: a request jumps to the end of the current one.</summary>
/// <param name="id">The name under which the <see cref="SkipAreaAdapter"/> beside the player accepts requests for this track.</param>
public sealed class SkipAreaTrack(string id) : TimelineTrack
{
    public SkipAreaTrack Area(float start, float length = 1)
    {
        Add(new SkipAreaClip(start, length));
        return this;
    }

    public override TimelineBehaviour CreateMixer(
        TimelinePlayer director,
        IReadOnlyList<(TrackClip Clip, TimelineBehaviour Behaviour)> inputs
    )
    {
        var mixer = new SkipAreaMixerBehaviour(inputs) { Director = director };
        if (id.Length > 0)
            director.Object.Get<SkipAreaAdapter>()?.Register(id, mixer);
        return mixer;
    }
}
