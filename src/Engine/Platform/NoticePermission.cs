namespace Mirel.Engine;

/// <summary>Whether the machine lets the game give notices.</summary>
public enum NoticePermission
{
    NotRequested,
    Allowed,
    Denied,

    /// <summary>The player is being asked.</summary>
    RequestPending,
}
