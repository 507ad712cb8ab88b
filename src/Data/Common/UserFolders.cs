namespace Tarvo.Data;

/// <summary>The folders for the current user's files.</summary>
public static class UserFolders
{
    /// <summary>For files that must never be lost: XDG_DATA_HOME or ~/.local/share, and their equivalents on other systems.</summary>
    public static string Data { get; } =
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>
    /// For files that can be created or downloaded again: XDG_CACHE_HOME or ~/.cache. Other systems have one folder for both.
    /// </summary>
    public static string Cache { get; } =
        Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache ? cache
        : OperatingSystem.IsLinux() ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache")
        : Data;
}
