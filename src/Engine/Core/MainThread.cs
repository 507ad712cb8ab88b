using System.Collections.Concurrent;

namespace Mirel.Engine;

/// <summary>Runs what other threads post to the main thread, once per frame and in order.</summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Run, object? State)> _queue = new();
    readonly ManualResetEvent _work = new(false);
    readonly int _threadId = Environment.CurrentManagedThreadId;

    internal static MainThread? Context { get; private set; }

    internal static MainThread Install()
    {
        Context = new MainThread();
        SetSynchronizationContext(Context);
        return Context;
    }

    /// <summary>Runs the action on the main thread, in the next frame's queue step; may be called from any thread.</summary>
    public static void Post(Action action) =>
        (Context ?? throw new InvalidOperationException("No stage is running.")).Post(static a => ((Action)a!)(), action);

    public static bool IsCurrent => Context is { } c && c._threadId == Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state)
    {
        _queue.Enqueue((d, state));
        _work.Set();
    }

    /// <summary>Blocks until another thread posts something, or the time is up.</summary>
    internal static void AwaitWork(int milliseconds)
    {
        if (Context is { } context && context._queue.IsEmpty && context._work.WaitOne(milliseconds))
            context._work.Reset();
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == _threadId)
            d(state);
        else
            throw new NotSupportedException("Other threads post to the main thread; they never wait for it.");
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs the work that is queued now. Work that it queues in turn waits for the next frame.</summary>
    internal void Drain()
    {
        for (var left = _queue.Count; left > 0 && _queue.TryDequeue(out var work); left--)
        {
            FrameCosts.Begin();
            try
            {
                work.Run(work.State);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
            FrameCosts.End("what other threads handed over");
        }
    }
}
