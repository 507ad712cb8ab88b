namespace Mirel.Engine;

/// <summary>Bundles on their way to this machine; the counts can be read each frame.</summary>
public sealed class AssetDownload
{
    readonly IReadOnlyList<BundleDownload> _bundles;

    internal AssetDownload(IReadOnlyList<BundleDownload> bundles)
    {
        _bundles = bundles;
        TotalBytes = bundles.Sum(b => b.Bundle.Size);
        Task = Task.WhenAll(bundles.Select(b => b.Task));
    }

    /// <summary>Ends with the download and throws what went wrong.</summary>
    public Task Task { get; }

    public long TotalBytes { get; }
    public long DownloadedBytes => _bundles.Sum(b => Math.Min(b.DownloadedBytes, b.Bundle.Size));
    public bool IsDone => Task.IsCompleted;
    public Exception? Error => Task.Exception?.InnerException;
    public AssetStatus Status =>
        !IsDone ? AssetStatus.None
        : Task.IsCompletedSuccessfully ? AssetStatus.Succeeded
        : AssetStatus.Failed;
}
