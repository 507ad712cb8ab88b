namespace Tarvo.Shared;

/// <summary>Whether the game may put pictures among the player's.</summary>
public enum GalleryPermission
{
    Denied,
    Granted,
    ShouldAsk,
}
