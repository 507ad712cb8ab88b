namespace Mirel.Engine;

/// <summary>Where this run keeps its files and preferences. The program opens it before anything else; tests open a folder of their own.</summary>
public static class Storage
{
    static PersistentFolder? _folder;
    static PreferenceStore? _preferences;

    public static PersistentFolder Folder => _folder ?? throw new InvalidOperationException("Storage.Open has not been called.");
    public static PreferenceStore Preferences => _preferences ?? throw new InvalidOperationException("Storage.Open has not been called.");

    public static void Open(string path) => Open(new PersistentFolder(path));

    public static void Open(PersistentFolder folder)
    {
        _preferences = new PreferenceStore(folder);
        _folder = folder;
    }

    /// <summary>The usual place for an application's data on this system, such as ~/.local/share/NAME.</summary>
    public static string UsualPath(string applicationName) =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            applicationName
        );
}
