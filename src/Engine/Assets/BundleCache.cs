using System.IO.Compression;
using System.Security.Cryptography;

namespace Mirel.Engine;

/// <summary>
/// The bundles cached on this machine. A download counts only if its size and hash match. Thread-safe. Two games may share the folder: a
/// bundle that one deletes, the other downloads again.
/// </summary>
sealed class BundleCache(PersistentFolder folder)
{
    const string Folder = "bundles";
    const string Unfinished = ".new";
    const long MaxAssetSize = 512L << 20;

    sealed class OpenBundle(string path) : IDisposable
    {
        readonly ZipArchive _archive = ZipFile.OpenRead(path);

        /// <summary>An archive reads one entry at a time. Pictures and sounds are decoded outside the lock.</summary>
        public byte[] Read(string address)
        {
            lock (_archive)
            {
                var entry = _archive.GetEntry(address) ?? throw new KeyNotFoundException($"{address} is missing from its bundle.");
                if (entry.Length > MaxAssetSize)
                    throw new IOException($"{address} is too large: {entry.Length} bytes.");
                var data = new byte[entry.Length];
                using var stream = entry.Open();
                stream.ReadExactly(data);
                return data;
            }
        }

        public void Dispose()
        {
            lock (_archive)
                _archive.Dispose();
        }
    }

    /// <summary>A partial download that hasn't grown for this long is abandoned.</summary>
    static readonly TimeSpan _abandoned = TimeSpan.FromMinutes(10);

    readonly Lock _gate = new();
    readonly Dictionary<string, OpenBundle> _open = [];
    readonly Dictionary<string, BundleDownload> _downloads = [];

    public bool IsFetching => _downloads.Count > 0;

    /// <summary>Moves the bundles of earlier versions, which kept them among the player's own files.</summary>
    public void TakeFrom(PersistentFolder former)
    {
        var (from, to) = (former.PathOf(Folder), folder.PathOf(Folder));
        if (from == to || !Directory.Exists(from))
            return;
        try
        {
            PersistentFolder.CreateFolder(to);
            foreach (var path in Directory.GetFiles(from, "*.zip"))
                File.Move(path, Path.Combine(to, Path.GetFileName(path)), overwrite: true);
            Directory.Delete(from, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Bundles are left in {from}: {error.Message}");
        }
    }

    /// <summary>Deletes partial downloads that interrupted runs left behind.</summary>
    public void Tidy()
    {
        var all = folder.PathOf(Folder);
        if (!Directory.Exists(all))
            return;
        foreach (var path in Directory.GetFiles(all, $"*.zip*{Unfinished}*"))
            if (File.GetLastWriteTimeUtc(path) < DateTime.UtcNow - _abandoned)
                PersistentFolder.TryDelete(path);
    }

    public bool Has(AssetBundle bundle) => File.Exists(PathOf(bundle));

    /// <summary>Downloads a bundle, or joins a download in progress.</summary>
    public BundleDownload Fetch(AssetBundle bundle, string remoteUrl)
    {
        lock (_gate)
        {
            if (_downloads.TryGetValue(bundle.Hash, out var running))
                return running;
            var call = HttpCall.Download($"{remoteUrl}/{bundle.File}", ArrivalOf(bundle));
            call.MaxBodySize = bundle.Size;
            // A large bundle may take as long as it needs while data keeps arriving.
            call.Timeout = TimeSpan.FromSeconds(60);
            call.TimeoutCountsFromLastByte = true;
            call.GoesOnLater = true;
            return _downloads[bundle.Hash] = new BundleDownload(bundle, call, Task.Run(() => Download(bundle, call)));
        }
    }

    async Task Download(AssetBundle bundle, HttpCall call)
    {
        var (path, arrived) = (PathOf(bundle), ArrivalOf(bundle));
        try
        {
            // It may have arrived since the caller looked for it.
            if (Has(bundle))
                return;
            PersistentFolder.CreateFolder(Path.GetDirectoryName(path)!);
            await Receive(bundle, call, arrived);
            // Another game may have been faster. Windows doesn't replace a file that is open there.
            if (!Has(bundle))
                FinishedFile.Move(arrived, path);
        }
        finally
        {
            PersistentFolder.TryDelete(arrived);
            lock (_gate)
                _downloads.Remove(bundle.Hash);
        }
    }

    /// <summary>
    /// Repeats the call until the bundle is complete or further tries are pointless, so that callers needn't retry. After a lost
    /// connection, the next call resumes where the last one broke off.
    /// </summary>
    static async Task Receive(AssetBundle bundle, HttpCall call, string arrived)
    {
        var (most, vainCalls, wrongAnswers) = (0L, 0, 0);
        while (true)
        {
            var outcome = await call.Send();
            if (outcome.IsSuccess && IsWhole(bundle, arrived))
                return;
            // An error response or a damaged file: retry once.
            if (outcome.Status > 0)
                (most, wrongAnswers) = (0, wrongAnswers + 1);
            // A lost connection: resume as long as that brings more data. A few calls may bring none, if they broke off early.
            else if (call.DownloadedBytes > most)
                (most, vainCalls) = (call.DownloadedBytes, 0);
            else
                vainCalls++;
            // Give up at once if the disk is full, and after a timeout: the player has waited long enough.
            if (wrongAnswers == 2 || vainCalls == 4 || outcome.IsTimeout || outcome.Result == HttpResult.StorageError)
                throw outcome.IsSuccess
                    ? new InvalidDataException($"The bundle {bundle.Key} arrived damaged.")
                    : new IOException($"The bundle {bundle.Key} can't be fetched: {outcome.Error}");
        }
    }

    /// <summary>Also false if the disk can no longer read the file.</summary>
    static bool IsWhole(AssetBundle bundle, string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            return file.Length == bundle.Size && Convert.ToHexStringLower(SHA256.HashData(file)) == bundle.Hash;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Deletes a damaged bundle, so that it can be downloaded again. Keeps one that was replaced meanwhile.</summary>
    public void DropDamaged(AssetBundle bundle)
    {
        lock (_gate)
        {
            if (!Has(bundle) || IsWhole(bundle, PathOf(bundle)))
                return;
            Log.Warning($"The bundle {bundle.Key} is damaged.");
            Delete(bundle);
        }
    }

    public byte[] Read(AssetBundle bundle, string address)
    {
        try
        {
            OpenBundle? open;
            lock (_gate)
                if (!_open.TryGetValue(bundle.Hash, out open))
                    _open[bundle.Hash] = open = new OpenBundle(PathOf(bundle));
            return open.Read(address);
        }
        catch (ObjectDisposedException)
        {
            // Another thread has just closed it.
            using var open = new OpenBundle(PathOf(bundle));
            return open.Read(address);
        }
    }

    /// <summary>Closes the files. Loaded assets stay valid.</summary>
    public void Close()
    {
        lock (_gate)
        {
            foreach (var open in _open.Values)
                open.Dispose();
            _open.Clear();
        }
    }

    public bool Delete(AssetBundle bundle)
    {
        lock (_gate)
            if (_open.Remove(bundle.Hash, out var open))
                open.Dispose();
        PersistentFolder.TryDelete(PathOf(bundle));
        return !Has(bundle);
    }

    /// <summary>Deletes all bundles except those with these hashes. False if one couldn't be deleted.</summary>
    public bool DeleteAllBut(IReadOnlySet<string> hashes)
    {
        var all = folder.PathOf(Folder);
        if (!Directory.Exists(all))
            return true;
        var deleted = true;
        foreach (var path in Directory.GetFiles(all, "*.zip"))
        {
            var hash = Path.GetFileNameWithoutExtension(path);
            if (!hashes.Contains(hash))
                deleted &= Delete(new AssetBundle(hash, "", 0, hash));
        }
        return deleted;
    }

    /// <summary>Contains the process id, since another game may be downloading the same bundle.</summary>
    string ArrivalOf(AssetBundle bundle) => $"{PathOf(bundle)}.{Environment.ProcessId}{Unfinished}";

    string PathOf(AssetBundle bundle) => folder.PathOf($"{Folder}/{bundle.Hash}.zip");
}

sealed record BundleDownload(AssetBundle Bundle, HttpCall Call, Task Task)
{
    public long DownloadedBytes => Task.IsCompletedSuccessfully ? Bundle.Size : Call.DownloadedBytes;
}
