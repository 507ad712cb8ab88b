namespace Mirel.Engine;

/// <summary>The behaviour of a clip on a track. The clip keeps an original with its settings; each run plays a copy of it.</summary>
public abstract record TimelineBehaviour
{
    /// <summary>The player of the run; null in the clip's original.</summary>
    public TimelinePlayer? Director { get; init; }

    public virtual void OnEntered() { }

    /// <summary>Called in each frame inside the clip, and once if the time jumps over it.</summary>
    public virtual void OnFrame() { }

    /// <summary>Also called when the player is paused or stopped inside the clip.</summary>
    public virtual void OnLeft() { }

    /// <summary>Called at the end of the run.</summary>
    public virtual void OnDestroyed() { }
}
