namespace Mirel.Engine;

/// <summary>A download of bundles. Its progress can be read every frame.</summary>
public sealed class AssetDownload
{
    readonly IReadOnlyList<BundleDownload> _bundles;

    internal AssetDownload(IReadOnlyList<BundleDownload> bundles)
    {
        _bundles = bundles;
        TotalBytes = bundles.Sum(b => b.Bundle.Size);
        Task = Task.WhenAll(bundles.Select(b => b.Task));
    }

    /// <summary>Completes with the download, and throws if it failed.</summary>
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
