namespace Mirel.Engine;

/// <summary>Whether the machine allows the game's notices.</summary>
public enum NoticePermission
{
    NotRequested,
    Allowed,
    Denied,

    /// <summary>The player is being asked.</summary>
    RequestPending,
}
