namespace Mirel.Engine;

/// <summary>Where this run keeps its files and preferences. The program opens it before anything else; tests open a folder of their own.</summary>
public static class Storage
{
    static PersistentFolder? _folder;
    static PersistentFolder? _cache;
    static PreferenceStore? _preferences;

    public static PersistentFolder Folder => _folder ?? throw new InvalidOperationException("Storage.Open has not been called.");

    /// <summary>For files that can be downloaded again. The player may delete it at any time.</summary>
    public static PersistentFolder Cache => _cache ?? Folder;
    public static PreferenceStore Preferences => _preferences ?? throw new InvalidOperationException("Storage.Open has not been called.");

    /// <param name="path">For files that must never be lost.</param>
    /// <param name="cachePath">For files that can be downloaded again. If null or not writable, they go to the first folder.</param>
    public static void Open(string path, string? cachePath = null) =>
        Open(new PersistentFolder(path), cachePath is null ? null : TryMake(cachePath));

    public static void Open(PersistentFolder folder, PersistentFolder? cache = null)
    {
        _preferences = new PreferenceStore(folder);
        (_folder, _cache) = (folder, cache);
    }

    static PersistentFolder? TryMake(string path)
    {
        try
        {
            return new PersistentFolder(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Downloads go to the player's own folder: {error.Message}");
            return null;
        }
    }
}
