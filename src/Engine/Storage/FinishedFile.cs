namespace Mirel.Engine;

/// <summary>
/// A file that was written beside its place and is complete. Windows refuses to move it there while some program looks into one of the
/// files concerned, as virus scanners do for a moment: a second of patience outlasts those.
/// </summary>
static class FinishedFile
{
    /// <param name="backup">What the file that was there before is called from then on; without a name it is gone.</param>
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
