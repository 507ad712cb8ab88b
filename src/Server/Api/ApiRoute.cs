using Tarvo.Server.State;

namespace Tarvo.Server.Api;

/// <summary>One path of the game server.</summary>
/// <param name="Player">Finds whom a call is for; a call without a player gets no state.</param>
/// <param name="IsEntry">Ways in: no login is asked for, and stamina isn't told yet.</param>
public sealed record ApiRoute(string Method, string Path, Func<Call, object> Answer, Func<Visit, PlayerState?> Player, bool IsEntry)
{
    /// <summary>
    /// Is answered on a later day than that of the login, too, as if it had come at the end of that day, and when a maintenance has just begun.
    /// </summary>
    public bool IsParting { get; init; }
}
