namespace Mirel.Engine;

/// <summary>
/// Lets only one program at a time run on a data folder, also of two that start in the same instant. The system ends the claim with the
/// program, however that ends.
/// </summary>
public static class FolderClaim
{
    const string FileName = "game.lock";

    /// <returns>
    /// Holds the claim until it is disposed; none while another program has it. Where nothing can be written there is nothing to claim, and
    /// the game itself tells the player about that.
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
