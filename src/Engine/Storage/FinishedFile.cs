namespace Mirel.Engine;

/// <summary>
/// Moves a complete file to its final place. Windows refuses that while another program, such as a virus scanner, has one of the files
/// open, so this tries again for about a second.
/// </summary>
static class FinishedFile
{
    /// <param name="backup">The new name for the file that was there before; null to replace it for good.</param>
    public static void Move(string finished, string path, string? backup = null)
    {
        for (var pause = 10; ; pause *= 2)
            try
            {
                if (backup is not null && File.Exists(path))
                    File.Replace(finished, path, backup, ignoreMetadataErrors: true);
                else
                    File.Move(finished, path, overwrite: true);
                return;
            }
            catch (Exception error)
                when (OperatingSystem.IsWindows() && pause < 1000 && error is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(pause);
            }
    }
}
