namespace Mirel.Engine;

/// <summary>Clips of one kind.</summary>
public abstract class TimelineTrack
{
    readonly List<TrackClip> _clips = [];

    public IReadOnlyList<TrackClip> Clips => _clips;

    /// <summary>The object that the clips work on, where they need one.</summary>
    public SceneObject? Binding { get; init; }

    /// <summary>What sees all clips of the track in each frame of a run, inside them or not.</summary>
    /// <param name="inputs">The clips with their behaviours of this run, in the track's order.</param>
    public virtual TimelineBehaviour? CreateMixer(
        TimelinePlayer director,
        IReadOnlyList<(TrackClip Clip, TimelineBehaviour Behaviour)> inputs
    ) => null;

    protected void Add(TrackClip clip) => _clips.Add(clip);
}
