namespace Mirel.Engine;

/// <summary>What a clip of a track does. The clip keeps one with its settings; each run of the timeline plays a copy of it.</summary>
public abstract record TimelineBehaviour
{
    /// <summary>The player of the run; null for a clip's own copy.</summary>
    public TimelinePlayer? Director { get; init; }

    public virtual void OnEntered() { }

    /// <summary>Each frame inside the clip; once also when the time jumps over it.</summary>
    public virtual void OnFrame() { }

    /// <summary>Also when the player is paused or stopped inside the clip.</summary>
    public virtual void OnLeft() { }

    /// <summary>The run is over.</summary>
    public virtual void OnDestroyed() { }
}
