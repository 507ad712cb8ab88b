namespace Tarvo.Shared;

/// <summary>Whether the game may put pictures among the player's.</summary>
public enum GalleryPermission
{
    Denied,
    Granted,
    ShouldAsk,
}

/// <summary>How saving a picture ended.</summary>
public sealed record SaveMediaResult(bool IsSuccess, GalleryPermission Permission);
