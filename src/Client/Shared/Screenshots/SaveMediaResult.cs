/*
 * Carries a save's outcome; Permission tells denied access from other failures.
 */
namespace Tarvo.Shared;

public sealed record SaveMediaResult(bool IsSuccess, GalleryPermission Permission);
