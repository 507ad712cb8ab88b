namespace Faye;

/// <summary>A message to the server, which acknowledges or refuses it.</summary>
public sealed class Publication
{
    readonly TaskCompletionSource<int> _promise = new();

    /// <summary>Completes with 1 on acknowledgement, and fails with an <see cref="InvalidOperationException"/> on refusal.</summary>
    public Task<int> Promise => _promise.Task;

    /// <summary>Runs an action after the acknowledgement, at once if it has already arrived, and never after a refusal.</summary>
    public void Done(Action<int> action) =>
        Promise.ContinueWith(
            promise => action(promise.Result),
            CancellationToken.None,
            TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default
        );

    public void Done(Action action) => Done(_ => action());

    internal void Settle(Message reply)
    {
        if (reply.IsSuccessful)
            _promise.TrySetResult(1);
        else if (_promise.TrySetException(new InvalidOperationException($"The server refuses {reply.Channel}.")))
            _ = Promise.Exception; // Marks the failure as observed, since callers don't have to wait for the reply.
    }
}
