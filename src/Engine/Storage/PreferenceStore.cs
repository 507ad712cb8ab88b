using System.Text.Json;

namespace Mirel.Engine;

/// <summary>
/// Small texts by name that outlive a run; the account hangs on them. Changes reach the disk with <see cref="Flush"/>.
/// The version before the last is kept: if the newest can't be read, the store goes back to that one.
/// </summary>
public sealed class PreferenceStore
{
    const string FileName = "preferences.json";
    const string BackupName = "preferences.old.json";
    const string BrokenName = "preferences.broken.json";

    readonly PersistentFolder _folder;
    readonly Dictionary<string, string> _texts;
    bool _changed;

    public PreferenceStore(PersistentFolder folder)
    {
        _folder = folder;
        _texts = Read(FileName) ?? Read(BackupName) ?? [];
    }

    public bool Has(string key) => _texts.ContainsKey(key);

    public string GetString(string key, string otherwise = "") => _texts.GetValueOrDefault(key, otherwise);

    public void SetString(string key, string text)
    {
        if (_texts.TryGetValue(key, out var old) && old == text)
            return;
        _texts[key] = text;
        _changed = true;
    }

    public void Delete(string key) => _changed |= _texts.Remove(key);

    /// <summary>Writes the changes to disk.</summary>
    /// <exception cref="IOException">The disk is full or can't be written; the old file still stands, and the next flush tries again.</exception>
    public void Flush()
    {
        if (!_changed)
            return;
        _folder.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(_texts), BackupName);
        _changed = false;
    }

    Dictionary<string, string>? Read(string name)
    {
        if (!_folder.Exists(name))
            return null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(_folder.Read(name));
        }
        catch (JsonException)
        {
            // Put aside, so that the next flush doesn't make it the good old version.
            Log.Error($"{name} is damaged; going back to the version before.");
            File.Move(_folder.PathOf(name), _folder.PathOf(BrokenName), overwrite: true);
            return null;
        }
    }
}
