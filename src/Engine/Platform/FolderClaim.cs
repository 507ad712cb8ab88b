namespace Mirel.Engine;

/// <summary>
/// Lets only one program at a time use a data folder, even if two start at the same moment. The system releases the claim when the program
/// ends, however that happens.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    const string FileName = "game.lock";

    /// <summary>Has a byte in it while the program runs. Null if the folder isn't writable.</summary>
    readonly FileStream? _file;

    FolderClaim(FileStream? file)
    {
        _file = file;
        IsAfterCrash = file is { Length: > 0 };
        Mark(1);
    }

    /// <summary>Whether the program that had the claim before never disposed it: it has crashed, or was killed.</summary>
    public bool IsAfterCrash { get; }

    /// <returns>
    /// Null if another program has the claim. If the folder isn't writable there is nothing to claim, and the game itself tells the player.
    /// </returns>
    public static FolderClaim? TryTake(string folder)
    {
        try
        {
            PersistentFolder.CreateFolder(folder);
            return new(new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return HeldFile.IsReasonFor(error) ? null : new(null);
        }
    }

    public void Dispose()
    {
        Mark(0);
        _file?.Dispose();
    }

    void Mark(int length)
    {
        try
        {
            _file?.SetLength(length);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The claim itself holds.
        }
    }
}
