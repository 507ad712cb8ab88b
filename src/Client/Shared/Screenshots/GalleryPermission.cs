namespace Tarvo.Shared;

/// <summary>Whether the game may save pictures to the player's gallery.</summary>
public enum GalleryPermission
{
    Denied,
    Granted,
    ShouldAsk,
}
