namespace Mirel.Engine;

/// <summary>
/// A folder that outlives a run. Only the player's own account can read it. A file is written beside the
/// old one and takes its place when it is complete, so that a full disk or a crash never leaves half a file.
/// </summary>
public class PersistentFolder
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const string Unfinished = ".new";

    public PersistentFolder(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        CreateFolder(Path);
    }

    public string Path { get; }

    /// <summary>Bytes that the disk still takes.</summary>
    public long FreeSpace
    {
        get
        {
            CreateFolder(Path);
            return new DriveInfo(Path).AvailableFreeSpace;
        }
    }

    /// <summary>The full path of a file, named with "/" between folders. A name that leads out of the folder is refused.</summary>
    public string PathOf(string name)
    {
        var path = System.IO.Path.GetFullPath(System.IO.Path.Combine(Path, name));
        if (!path.StartsWith(Path + System.IO.Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"{name} lies outside the folder.", nameof(name));
        return path;
    }

    public bool Exists(string name) => File.Exists(PathOf(name));

    public string ReadText(string name)
    {
        using var reader = new StreamReader(new MemoryStream(Read(name)));
        return reader.ReadToEnd();
    }

    /// <summary>Some programs, such as virus scanners, have a file for themselves for a moment: this outlasts them.</summary>
    public byte[] Read(string name)
    {
        for (var pause = 10; ; pause *= 2)
            try
            {
                return File.ReadAllBytes(PathOf(name));
            }
            catch (IOException error) when (pause < 2000 && HeldFile.IsReasonFor(error))
            {
                Thread.Sleep(pause);
            }
    }

    public void Write(string name, ReadOnlySpan<byte> content, string? backupName = null)
    {
        var path = PathOf(name);
        var unfinished = path + Unfinished;
        CreateFolder(System.IO.Path.GetDirectoryName(path)!);
        try
        {
            using (var file = Create(unfinished))
            {
                file.Write(content);
                if (file is FileStream real)
                    real.Flush(flushToDisk: true);
            }
            FinishedFile.Move(unfinished, path, backupName is null ? null : PathOf(backupName));
        }
        catch
        {
            TryDelete(unfinished);
            throw;
        }
    }

    /// <summary>Keeps a damaged file for a person to look at, under a name that no earlier one has.</summary>
    /// <returns>That name.</returns>
    public string SetAside(string name)
    {
        var aside = name + ".damaged";
        for (var number = 2; Exists(aside); number++)
            aside = $"{name}.damaged-{number}";
        File.Move(PathOf(name), PathOf(aside));
        return aside;
    }

    /// <summary>Deletes a file, or a folder with all that is in it. What isn't there is fine.</summary>
    public void Delete(string name)
    {
        var path = PathOf(name);
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
        else
            File.Delete(path);
    }

    /// <summary>Opens a new file that only its owner can read.</summary>
    protected virtual Stream Create(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;
        return new FileStream(path, options);
    }

    internal static void CreateFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, OwnerOnly | UnixFileMode.UserExecute);
    }

    internal static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is in nobody's way: the next write replaces it.
        }
    }
}
