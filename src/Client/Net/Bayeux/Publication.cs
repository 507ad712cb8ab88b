namespace Faye;

/// <summary>Something that the client has told the server, which acknowledges or refuses it.</summary>
public sealed class Publication
{
    readonly TaskCompletionSource<int> _promise = new();

    /// <summary>Gives 1 at the acknowledgement; fails with an <see cref="InvalidOperationException"/> at a refusal.</summary>
    public Task<int> Promise => _promise.Task;

    /// <summary>Runs after the acknowledgement, at once when that has come already; never after a refusal.</summary>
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
            _ = Promise.Exception; // Nobody has to wait for the answer, so this is no unobserved failure.
    }
}
