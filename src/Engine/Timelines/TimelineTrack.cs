namespace Mirel.Engine;

/// <summary>Holds clips of one kind.</summary>
public abstract class TimelineTrack
{
    readonly List<TrackClip> _clips = [];

    public IReadOnlyList<TrackClip> Clips => _clips;

    /// <summary>The object that the clips act on, if they need one.</summary>
    public SceneObject? Binding { get; init; }

    /// <summary>Creates a behaviour that runs in every frame of a run, inside the clips or not. Null if the track needs none.</summary>
    /// <param name="inputs">The clips with their behaviours of this run, in the track's order.</param>
    public virtual TimelineBehaviour? CreateMixer(
        TimelinePlayer director,
        IReadOnlyList<(TrackClip Clip, TimelineBehaviour Behaviour)> inputs
    ) => null;

    protected void Add(TrackClip clip) => _clips.Add(clip);
}
