namespace Tarvo.Server.Files;

/// <summary>A bundle's file on disk, with the SHA-256 of its bytes.</summary>
public sealed record StoredBundle(string Path, long Size, string Hash);
