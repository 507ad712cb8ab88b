namespace Mirel.Engine;

/// <summary>A section of a timeline, with callbacks for when it is entered, for each frame inside, and for when it is left.</summary>
public sealed class TimelineClip(float start, float length)
{
    public float Start { get; } = start;
    public float Length { get; } = length;
    public float End => Start + Length;

    public Action? Entered { get; init; }

    /// <summary>Seconds into the clip.</summary>
    public Action<float>? Running { get; init; }
    public Action? Left { get; init; }
}

/// <summary>A scripted sequence: clips, switches, sounds and calls on one time axis.</summary>
public sealed class Timeline
{
    readonly List<TimelineClip> _clips = [];
    readonly List<TimelineTrack> _tracks = [];

    public IReadOnlyList<TimelineClip> Clips => _clips;
    public IReadOnlyList<TimelineTrack> Tracks => _tracks;
    public float Duration { get; private set; }

    public Timeline Add(TimelineClip clip)
    {
        _clips.Add(clip);
        Duration = Math.Max(Duration, clip.End);
        return this;
    }

    /// <summary>Adds a track, which must already have all its clips.</summary>
    public Timeline AddTrack(TimelineTrack track)
    {
        _tracks.Add(track);
        return Until(track.Clips.Select(static clip => clip.End).DefaultIfEmpty().Max());
    }

    /// <summary>Makes a call at this time, even if the time jumps over it.</summary>
    public Timeline Call(float time, Action action) => Add(new(time, 0) { Entered = action });

    /// <summary>Animates an object and its descendants.</summary>
    public Timeline Animate(float start, SceneObject target, Clip clip) =>
        Add(new(start, clip.Length) { Running = time => clip.Sample(target, time) });

    /// <summary>Activates an object for the length of the clip.</summary>
    public Timeline Activate(float start, float length, SceneObject target) =>
        Add(new(start, length) { Entered = () => target.Active = true, Left = () => target.Active = false });

    /// <summary>Keeps the timeline running at least until this time.</summary>
    public Timeline Until(float time)
    {
        Duration = Math.Max(Duration, time);
        return this;
    }
}
