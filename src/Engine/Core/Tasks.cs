namespace Mirel.Engine;

public static class Tasks
{
    /// <summary>Starts and forgets: a failure is logged, a cancellation is silent.</summary>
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

    /// <summary>Waits for the task; answers true when it was cancelled instead of throwing.</summary>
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

    /// <summary>Runs on the pool and comes back to the main thread.</summary>
    public static async Task<T> OnPool<T>(Func<T> work) => await Errands.Run(work);

    public static async Task OnPool(Action work) =>
        await Errands.Run(() =>
        {
            work();
            return true;
        });

    /// <summary>Cancels the old source and gives a fresh one.</summary>
    public static CancellationTokenSource Renew(ref CancellationTokenSource? source, CancellationToken linked = default)
    {
        source?.Cancel();
        source?.Dispose();
        return source = CancellationTokenSource.CreateLinkedTokenSource(linked);
    }
}
