using System.Collections.Concurrent;
using System.Security.Cryptography;
using Mirel.Engine;

namespace Tarvo.Server.Files;

/// <summary>
/// The content folder, which any number of servers and worlds share. Bundles are named RECIPE.HASH.bundle, so the name shows whether a file
/// is the right one and whether it is intact.
/// </summary>
sealed class BundleStore(string folder)
{
    /// <summary>How long a file that no server uses is kept.</summary>
    static readonly TimeSpan _kept = TimeSpan.FromDays(1);

    /// <summary>Finds the bundles that are there and intact.</summary>
    public ConcurrentDictionary<Bundle, StoredBundle> Find(IEnumerable<Bundle> bundles)
    {
        var files = Directory
            .CreateDirectory(folder)
            .GetFiles("*.bundle")
            .ToLookup(file => file.Name.Split('.')[0], file => Path.Combine(folder, file.Name));
        var found = new ConcurrentDictionary<Bundle, StoredBundle>();
        Parallel.ForEach(bundles, bundle =>
        {
            if (FirstWhole(bundle, files[bundle.Recipe]) is { } stored)
                found[bundle] = stored;
        });
        return found;
    }

    /// <summary>Finds the first intact file, and deletes damaged ones before it.</summary>
    StoredBundle? FirstWhole(Bundle bundle, IEnumerable<string> paths)
    {
        foreach (var path in paths)
            try
            {
                using (var file = File.OpenRead(path))
                    if (Convert.ToHexStringLower(SHA256.HashData(file)) is var hash && path == PathOf(bundle, hash))
                    {
                        MarkUsed(path);
                        return new StoredBundle(path, file.Length, hash);
                    }
                File.Delete(path);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The file has just been deleted, or can't be read. The bundle is made again.
            }
        return null;
    }

    /// <summary>Makes the bundle if it isn't there yet. Null while another server is making it.</summary>
    public StoredBundle? TryMake(Bundle bundle)
    {
        using var claim = Claim(bundle);
        return claim is null ? null : FirstWhole(bundle, Directory.GetFiles(folder, $"{bundle.Recipe}.*.bundle")) ?? Write(bundle);
    }

    /// <summary>Makes the bundle, or waits for the server that is making it.</summary>
    public async Task<StoredBundle> Make(Bundle bundle)
    {
        while (true)
        {
            if (TryMake(bundle) is { } stored)
                return stored;
            await Task.Delay(100);
        }
    }

    /// <summary>Deletes bundles that no server uses, and unfinished files that a kill has left behind.</summary>
    public void DeleteUnused()
    {
        foreach (var file in new DirectoryInfo(folder).GetFiles())
            if (file.Extension is ".bundle" or ".claim" or ".new" && file.LastWriteTimeUtc < DateTime.UtcNow - _kept)
                try
                {
                    file.Delete();
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    static void MarkUsed(string path)
    {
        try
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another server is sending the file, or it belongs to another user. It can be used all the same.
        }
    }

    /// <summary>Takes a lock between processes, which the system releases if its holder dies. Null if it is taken.</summary>
    FileStream? Claim(Bundle bundle)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, bundle.Recipe + ".claim");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException error) when (HeldFile.IsReasonFor(error))
        {
            return null;
        }
    }

    /// <summary>Writes a temporary file and moves it into place, so that the final file is always complete.</summary>
    StoredBundle Write(Bundle bundle)
    {
        var bytes = bundle.Make();
        var hash = Convert.ToHexStringLower(SHA256.HashData(bytes));
        var unfinished = Path.Combine(folder, bundle.Recipe + ".new");
        File.WriteAllBytes(unfinished, bytes);
        FinishedFile.Move(unfinished, PathOf(bundle, hash));
        return new StoredBundle(PathOf(bundle, hash), bytes.Length, hash);
    }

    string PathOf(Bundle bundle, string hash) => Path.Combine(folder, $"{bundle.Recipe}.{hash}.bundle");
}
