namespace Mirel.Engine;

/// <summary>One caller's hold on an asset. Release it once the asset is no longer shown; a second release does nothing.</summary>
public sealed class AssetHandle<T> : IDisposable
    where T : class
{
    readonly AssetLoad _load;
    readonly Action<AssetLoad> _release;

    internal AssetHandle(AssetLoad load, Action<AssetLoad> release) => (_load, _release) = (load, release);

    public bool IsDone => _load.Task.IsCompleted;
    public AssetStatus Status =>
        !IsDone ? AssetStatus.None
        : _load.Task.IsCompletedSuccessfully ? AssetStatus.Succeeded
        : AssetStatus.Failed;

    /// <summary>Null while loading, after a failure and after the release.</summary>
    public T? Result => IsValid && _load.Task.IsCompletedSuccessfully ? (T)_load.Task.Result : null;

    public Exception? Error => _load.Task.Exception?.InnerException;

    /// <summary>False once released.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>Waits for the load, and throws if it failed. Don't call it after the release.</summary>
    public async Task<T> Wait(CancellationToken token = default) => (T)await _load.Task.WaitAsync(token);

    public void Release()
    {
        if (!IsValid)
            return;
        IsValid = false;
        _release(_load);
    }

    public void Dispose() => Release();
}

/// <summary>One load, shared by all callers of an address.</summary>
sealed class AssetLoad(string address, Type type)
{
    public readonly (string Address, Type Type) Key = (address, type);
    public Task<object> Task = null!;
    public int Holders;
}
