namespace Tarvo.Shared;

/// <summary>How saving a picture ended.</summary>
public sealed record SaveMediaResult(bool IsSuccess, GalleryPermission Permission);
