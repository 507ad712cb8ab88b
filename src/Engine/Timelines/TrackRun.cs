/*
 * Wraps a behaviour created for each track clip in a TimelineClip, so that the player can run it
 * like the timeline's own clips. In each step the player goes through Clips, then calls Mix. It
 * calls Interrupt on a pause, and Interrupt before End when the run is over.
 */
namespace Mirel.Engine;

/// <summary>The behaviours of a timeline's tracks during one run.</summary>
sealed class TrackRun
{
    readonly Dictionary<TimelineClip, TimelineBehaviour> _behaviours = [];
    readonly List<TimelineClip> _clips = [];
    readonly List<TimelineBehaviour> _mixers = [];

    public TrackRun(TimelinePlayer director, IEnumerable<TimelineTrack> tracks)
    {
        foreach (var track in tracks)
        {
            // The list is built once. A lazy query would create new behaviours for the mixer,
            // other than those added below.
            var inputs = track.Clips.Select(clip => (clip, clip.CreateBehaviour(track) with { Director = director })).ToList();
            foreach (var (clip, behaviour) in inputs)
                Add(clip, behaviour);
            if (track.CreateMixer(director, inputs) is { } mixer)
                _mixers.Add(mixer);
        }
    }

    public IReadOnlyList<TimelineClip> Clips => _clips;

    public void Mix() => _mixers.ForEach(static mixer => mixer.OnFrame());

    /// <summary>Called when the time stops inside these clips.</summary>
    public void Interrupt(IEnumerable<TimelineClip> inside)
    {
        // Copied because OnLeft may stop the player, which clears the set. The timeline's own
        // clips can be in it too, but have no behaviour here.
        foreach (var clip in inside.ToList())
            _behaviours.GetValueOrDefault(clip)?.OnLeft();
    }

    public void End()
    {
        foreach (var behaviour in _behaviours.Values.Concat(_mixers))
            behaviour.OnDestroyed();
    }

    void Add(TrackClip clip, TimelineBehaviour behaviour)
    {
        var stretch = new TimelineClip(clip.Start, clip.Length)
        {
            Entered = behaviour.OnEntered,
            Running = _ => behaviour.OnFrame(),
            Left = behaviour.OnLeft,
        };
        _clips.Add(stretch);
        _behaviours.Add(stretch, behaviour);
    }
}
