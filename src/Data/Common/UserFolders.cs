namespace Tarvo.Data;

/// <summary>Where programs keep the files of the user who runs them.</summary>
public static class UserFolders
{
    /// <summary>For what must never be lost: XDG_DATA_HOME or ~/.local/share, and their like on other systems.</summary>
    public static string Data { get; } =
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>For what can be made or fetched again: XDG_CACHE_HOME or ~/.cache. Other systems have one folder for both.</summary>
    public static string Cache { get; } =
        Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache ? cache
        : OperatingSystem.IsLinux() ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache")
        : Data;
}
