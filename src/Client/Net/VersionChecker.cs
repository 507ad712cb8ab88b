namespace Tarvo.Model;

/// <summary>The program's version.</summary>
public static class VersionChecker
{
    static readonly Version _version = typeof(VersionChecker).Assembly.GetName().Version!;

    public static string AppVersion => _version.ToString(3);
    public static string AppNumber => GetVersionCode().ToString();

    /// <summary>One number that grows with every release.</summary>
    public static int GetVersionCode() => _version.Major * 10000 + _version.Minor * 100 + _version.Build;
}
