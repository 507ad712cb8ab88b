namespace Mirel.Engine;

/// <summary>A section of a track, in seconds.</summary>
public abstract class TrackClip(float start, float length)
{
    public float Start { get; } = start;
    public float Length { get; } = length;
    public float End => Start + Length;

    /// <summary>The clip's name for authors of timelines.</summary>
    public virtual string DisplayName => GetType().Name;

    /// <summary>Clips don't blend, so this is 0 or 1.</summary>
    public float WeightAt(float time) => time >= Start && time < End ? 1 : 0;

    public abstract TimelineBehaviour CreateBehaviour(TimelineTrack track);

    public override string ToString() => $"{DisplayName} at {Start:0.##} s";
}
