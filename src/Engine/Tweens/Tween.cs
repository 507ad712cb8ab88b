using System.Runtime.CompilerServices;

namespace Mirel.Engine;

public enum LoopKind
{
    Restart,
    BackAndForth,
}

/// <summary>A change over time. It starts in the next tween step, and runs in game time unless marked unscaled.</summary>
public abstract class Tween
{
    TaskCompletionSource _done = new();
    Action? _completed,
        _stepped;
    Func<bool>? _ownerGone;
    CancellationToken _token;
    float _time;
    bool _unscaled;
    internal bool InSequence;

    protected Tween(float seconds)
    {
        Duration = Math.Max(0, seconds);
        Stage.Current.Tweens.Add(this);
    }

    /// <summary>The seconds of one loop, without the delay.</summary>
    public float Duration { get; private protected set; }

    internal float DelaySeconds { get; private set; }
    internal int LoopCount { get; private set; } = 1;
    internal LoopKind LoopKind { get; private set; }

    /// <summary>The tween's own speed. It can be changed while the tween runs.</summary>
    public float Speed { get; set; } = 1;

    public bool IsOver { get; private set; }

    /// <summary>Seconds until the end of the last loop, including the delay; infinite for endless loops.</summary>
    internal float Whole => LoopCount < 0 ? float.PositiveInfinity : DelaySeconds + Duration * LoopCount;

    /// <summary>Elapsed seconds, including the delay. Setting it jumps to that time.</summary>
    public float Elapsed
    {
        get => _time;
        set => Advance(value - _time);
    }

    private protected abstract void Begin();

    private protected abstract void Show(float from, float to);

    private protected virtual void Finish() { }

    bool _begun;

    internal void Step()
    {
        if (IsOver || InSequence)
            return;
        if (_token.IsCancellationRequested || (_ownerGone?.Invoke() ?? false))
            Cancel();
        else
            Advance((_unscaled ? Time.UnscaledDelta : Time.Delta) * Speed);
    }

    /// <summary>Advances the tween, and ends it if that is its end.</summary>
    internal void Advance(float seconds)
    {
        if (IsOver)
            return;
        _time = Math.Max(0, _time + seconds);
        if (_time < DelaySeconds)
            return;
        if (!_begun)
        {
            _begun = true;
            Begin();
        }
        var whole = Whole;
        var (over, at) = (_time >= whole, Math.Min(_time, whole) - DelaySeconds);
        Show(at, Duration);
        _stepped?.Invoke();
        if (!over || IsOver)
            return;
        Finish();
        End();
        _completed?.Invoke();
    }

    /// <summary>Converts seconds since the first loop began to a position in the current one, 0 to 1.</summary>
    private protected float Part(float seconds)
    {
        if (Duration <= 0)
            return 1;
        var loops = seconds / Duration;
        var loop = (int)Math.Min(MathF.Floor(loops), LoopCount < 0 ? int.MaxValue : LoopCount - 1);
        var part = loops - loop;
        return LoopKind == LoopKind.BackAndForth && loop % 2 == 1 ? 1 - part : part;
    }

    /// <summary>Stops the tween where it is. Callers that await it continue, but the completion callback isn't called.</summary>
    public void Kill() => End();

    /// <summary>Jumps to the end, and calls the callbacks.</summary>
    public void Complete()
    {
        if (LoopCount > 0)
            Advance(Whole - _time + 1e-3f);
        else
            End();
    }

    void End()
    {
        IsOver = true;
        _done.TrySetResult();
    }

    void Cancel()
    {
        IsOver = true;
        _done.TrySetCanceled(_token.IsCancellationRequested ? _token : new CancellationToken(true));
    }

    public TaskAwaiter GetAwaiter() => _done.Task.GetAwaiter();

    /// <summary>Completes with the tween. Cancelling the token stops the tween and cancels the task.</summary>
    public Task ToTask(CancellationToken token = default)
    {
        if (token.CanBeCanceled)
            _token = token;
        return _done.Task;
    }

    internal void SetDelay(float seconds) => DelaySeconds = seconds;

    internal void SetUnscaled(bool unscaled) => _unscaled = unscaled;

    internal void SetLoops(int count, LoopKind kind) => (LoopCount, LoopKind) = (count == 0 ? 1 : count, kind);

    internal void SetOwner(Func<bool> gone) => _ownerGone = gone;

    internal void SetCompleted(Action action) => _completed = action;

    internal void SetStepped(Action action) => _stepped = action;

    internal void Rewind()
    {
        if (_done.Task.IsCompleted)
            _done = new();
        (IsOver, _time, _begun) = (false, 0, false);
        OnRewind();
    }

    private protected virtual void OnRewind() { }
}

/// <summary>Settings that can be chained: <c>group.FadeTo(1, .15f).Unscaled().With(this)</c>.</summary>
public static class TweenSettings
{
    public static T Delay<T>(this T tween, float seconds)
        where T : Tween => Set(tween, t => t.SetDelay(seconds));

    public static T Unscaled<T>(this T tween, bool unscaled = true)
        where T : Tween => Set(tween, t => t.SetUnscaled(unscaled));

    /// <summary>-1 loops for ever.</summary>
    public static T Loops<T>(this T tween, int count, LoopKind kind = LoopKind.Restart)
        where T : Tween => Set(tween, t => t.SetLoops(count, kind));

    /// <summary>Cancels the tween when its owner is destroyed.</summary>
    public static T With<T>(this T tween, SceneObject owner)
        where T : Tween => Set(tween, t => t.SetOwner(() => owner.IsGone));

    /// <summary>Called at the end; a later callback replaces the one before.</summary>
    public static T OnComplete<T>(this T tween, Action action)
        where T : Tween => Set(tween, t => t.SetCompleted(action));

    public static T OnStep<T>(this T tween, Action action)
        where T : Tween => Set(tween, t => t.SetStepped(action));

    static T Set<T>(T tween, Action<Tween> set)
        where T : Tween
    {
        set(tween);
        return tween;
    }
}
