namespace Tarvo.Server.State;

/// <summary>A player whose file no version of could be read at the start.</summary>
/// <param name="IsDamaged">Otherwise the file can't be opened, and may be whole.</param>
sealed record LostPlayer(PlayerFile File, bool IsDamaged)
{
    public string FileName => Path.GetFileName(File.Path);
}
