namespace Tarvo.Server.State;

/// <summary>Thrown if another server is running with the same players: that of an open game, or one that was started alone.</summary>
public sealed class StateFolderInUseException(string folder, IOException cause)
    : IOException($"Another game server uses the folder {folder}. An open game has one, too.", cause);
