namespace Mirel.Engine;

/// <summary>Work that the main thread has sent to the pool and waits for. It is counted so that a headless game can wait for all of it.</summary>
static class Errands
{
    static readonly object _gate = new();
    static int _running;

    public static Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    public static Task<T> Run<T>(Func<Task<T>> work)
    {
        var end = new TaskCompletionSource<T>();
        lock (_gate)
            _running++;
        // The errand counts until its result lies in the main thread's queue.
        Task.Run(work)
            .ContinueWith(
                done =>
                {
                    end.SetFromTask(done);
                    lock (_gate)
                        if (--_running == 0)
                            Monitor.PulseAll(_gate);
                },
                TaskScheduler.Default
            );
        return end.Task;
    }

    /// <summary>Blocks until none is left; false when the time ran out first.</summary>
    public static bool AwaitAll(TimeSpan patience)
    {
        lock (_gate)
            return _running == 0 || Monitor.Wait(_gate, patience);
    }
}
