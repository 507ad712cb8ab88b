namespace Tarvo.Core;

/// <summary>Stretches that a wish to skip jumps to the end of.</summary>
/// <param name="id">The name under which the <see cref="SkipAreaAdapter"/> beside the player takes wishes for this track.</param>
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
