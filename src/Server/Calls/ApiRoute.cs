using Tarvo.Server.State;

namespace Tarvo.Server.Calls;

/// <summary>One path of the game server.</summary>
/// <param name="Player">Finds the player that a call is for. A call without a player gets no state.</param>
/// <param name="IsEntry">Whether the call works without a login. Its answer doesn't include stamina.</param>
public sealed record ApiRoute(string Method, string Path, Func<Call, object> Answer, Func<Visit, PlayerState?> Player, bool IsEntry)
{
    /// <summary>
    /// Whether the call still works after the day of the login, counting for the end of that day, and when maintenance has just begun.
    /// </summary>
    public bool IsParting { get; init; }
}
