namespace Mirel.Engine;

/// <summary>Work that the main thread has sent to the thread pool. Tracked so that a headless game can wait for all of it.</summary>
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
        // Work counts as running until its result is in the main thread's queue.
        Task.Run(work)
            .ContinueWith(
                done =>
                {
                    // Posted even if the pool was quick: the continuation always runs in a later frame.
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

    /// <summary>Stops tracking what an earlier stage left running, so that the next one doesn't wait for it.</summary>
    public static void Forget()
    {
        lock (_gate)
            _running.Clear();
    }

    /// <summary>Blocks until all work is done. False if the time runs out first.</summary>
    public static bool AwaitAll(TimeSpan patience)
    {
        lock (_gate)
            return _running.Count == 0 || Monitor.Wait(_gate, patience);
    }
}
