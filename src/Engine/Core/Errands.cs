namespace Mirel.Engine;

/// <summary>Work that the main thread has sent to the pool and waits for. It is counted so that a headless game can wait for all of it.</summary>
static class Errands
{
    static readonly object _gate = new();
    static readonly HashSet<Task> _running = [];

    public static Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    public static Task<T> Run<T>(Func<Task<T>> work)
    {
        var end = new TaskCompletionSource<T>();
        var main = SynchronizationContext.Current as MainThread;
        lock (_gate)
            _running.Add(end.Task);
        // The errand counts until its result lies in the main thread's queue.
        Task.Run(work)
            .ContinueWith(
                done =>
                {
                    // Never at once, however quick the pool was: what follows an errand always happens in a later frame.
                    if (main is null)
                        end.SetFromTask(done);
                    else
                        main.Post(_ => end.SetFromTask(done), null);
                    lock (_gate)
                        if (_running.Remove(end.Task) && _running.Count == 0)
                            Monitor.PulseAll(_gate);
                },
                TaskScheduler.Default
            );
        return end.Task;
    }

    /// <summary>What an earlier stage has left running is not waited for by the next one.</summary>
    public static void Forget()
    {
        lock (_gate)
            _running.Clear();
    }

    /// <summary>Blocks until none is left; false when the time ran out first.</summary>
    public static bool AwaitAll(TimeSpan patience)
    {
        lock (_gate)
            return _running.Count == 0 || Monitor.Wait(_gate, patience);
    }
}
