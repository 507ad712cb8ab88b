namespace Mirel.Engine;

/// <summary>
/// Lets only one program at a time use a data folder, even if two start at the same moment. The system releases the claim when the program
/// ends, however that happens.
/// </summary>
public static class FolderClaim
{
    const string FileName = "game.lock";

    /// <returns>
    /// Holds the claim until it is disposed; null if another program has it. If the folder isn't writable there is nothing to claim, and
    /// the game itself tells the player.
    /// </returns>
    public static IDisposable? TryTake(string folder)
    {
        try
        {
            PersistentFolder.CreateFolder(folder);
            return new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return HeldFile.IsReasonFor(error) ? null : Stream.Null;
        }
    }
}
