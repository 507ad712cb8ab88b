namespace Mirel.Engine;

/// <summary>
/// A folder that is kept between runs. Only the player's own account can read it. A file is written beside the old one and replaces it once
/// it is complete, so that a full disk or a crash never leaves half a file.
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

    /// <summary>The free space on the disk, in bytes.</summary>
    public long FreeSpace
    {
        get
        {
            CreateFolder(Path);
            return new DriveInfo(Path).AvailableFreeSpace;
        }
    }

    /// <summary>Returns the full path of a file, whose name has "/" between folders. Throws if it leads out of the folder.</summary>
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

    /// <summary>Tries again for a few seconds while another program, such as a virus scanner, has locked the file.</summary>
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

    /// <summary>Renames a damaged file, so that somebody can examine it. Never replaces an earlier one.</summary>
    /// <returns>The new name.</returns>
    public string SetAside(string name)
    {
        var aside = name + ".damaged";
        for (var number = 2; Exists(aside); number++)
            aside = $"{name}.damaged-{number}";
        File.Move(PathOf(name), PathOf(aside));
        return aside;
    }

    /// <summary>Deletes a file, or a folder with its contents. Does nothing if it doesn't exist.</summary>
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
            // It does no harm: the next write replaces it.
        }
    }
}
