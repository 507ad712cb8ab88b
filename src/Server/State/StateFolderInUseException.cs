namespace Tarvo.Server.State;

/// <summary>Another server runs with the same players: on a player's machine, the game has been started twice.</summary>
public sealed class StateFolderInUseException(string folder, IOException cause)
    : IOException($"Another game server uses the folder {folder}.", cause);
