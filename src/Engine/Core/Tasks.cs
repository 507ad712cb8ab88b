namespace Mirel.Engine;

public static class Tasks
{
    /// <summary>Fire and forget: logs a failure, ignores a cancellation.</summary>
    public static async void Forget(this Task task)
    {
        try
        {
            await task;
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Waits for the task. Returns true if it was cancelled, instead of throwing.</summary>
    public static async Task<bool> OrCancelled(this Task task)
    {
        try
        {
            await task;
            return false;
        }
        catch (OperationCanceledException)
        {
            return true;
        }
    }

    /// <summary>Runs the work on the thread pool, and resumes on the main thread.</summary>
    public static async Task<T> OnPool<T>(Func<T> work) => await Errands.Run(work);

    public static async Task OnPool(Action work) =>
        await Errands.Run(() =>
        {
            work();
            return true;
        });

    /// <summary>Cancels the old source and replaces it with a new one.</summary>
    public static CancellationTokenSource Renew(ref CancellationTokenSource? source, CancellationToken linked = default)
    {
        source?.Cancel();
        source?.Dispose();
        return source = CancellationTokenSource.CreateLinkedTokenSource(linked);
    }
}
