namespace Tarvo.Server.State;

/// <summary>A player of whose file no version could be read at the start.</summary>
/// <param name="IsDamaged">False if the file can't be opened, and may be intact.</param>
sealed record LostPlayer(PlayerFile File, bool IsDamaged)
{
    public string FileName => Path.GetFileName(File.Path);
}
