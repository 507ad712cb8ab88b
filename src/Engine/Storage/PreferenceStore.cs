using System.Security.Cryptography;
using System.Text.Json;

namespace Mirel.Engine;

/// <summary>
/// Small texts by name that are kept between runs; without them, the account is lost. <see cref="Flush"/> writes changes to disk. The
/// version before is kept as a backup, in case the newest is missing, can't be read or doesn't match its checksum.
/// </summary>
public sealed class PreferenceStore
{
    const string FileName = "preferences.json";
    const string BackupName = "preferences.old.json";
    const string ChecksumKey = ".checksum";

    static readonly PreferenceJson _json = new(new JsonSerializerOptions(JsonSerializerOptions.Strict));

    readonly PersistentFolder _folder;
    readonly Dictionary<string, string> _texts;
    bool _changed;
    bool _keepsBackup;

    public PreferenceStore(PersistentFolder folder)
    {
        _folder = folder;
        var wasWritten = folder.Exists(FileName) || folder.Exists(BackupName);
        var texts = ReadOrSetAside(FileName);
        if (texts is null && wasWritten)
        {
            texts = ReadOrSetAside(BackupName);
            Damage = texts is null ? SaveDamage.Lost : SaveDamage.Restored;
            _changed = true;
        }
        _texts = texts ?? [];
    }

    /// <summary>The damage to the saved texts, as found when the store was opened. Reset once the player has been told.</summary>
    public SaveDamage Damage { get; set; }

    public bool Has(string key) => _texts.ContainsKey(key);

    public string GetString(string key, string otherwise = "") => _texts.GetValueOrDefault(key, otherwise);

    /// <summary>
    /// Returns a text from the backup, for a caller that can't use the newest version. That version wouldn't make a good backup, so the
    /// next flush keeps the old one.
    /// </summary>
    public string? GetEarlier(string key)
    {
        _keepsBackup = true;
        return Read(BackupName)?.GetValueOrDefault(key);
    }

    public void SetString(string key, string text)
    {
        if (_texts.TryGetValue(key, out var old) && old == text)
            return;
        _texts[key] = text;
        _changed = true;
    }

    /// <summary>Writes changes to disk.</summary>
    /// <exception cref="IOException">The disk is full or read-only. The old file is intact, and the next flush tries again.</exception>
    public void Flush()
    {
        if (!_changed)
            return;
        var document = new Dictionary<string, string>(_texts) { [ChecksumKey] = Checksum(_texts) };
        _folder.Write(
            FileName,
            JsonSerializer.SerializeToUtf8Bytes(document, PreferenceJson.Default.DictionaryStringString),
            _keepsBackup ? null : BackupName
        );
        _changed = _keepsBackup = false;
    }

    static string Checksum(Dictionary<string, string> texts) =>
        Convert.ToHexStringLower(
            SHA256.HashData(
                JsonSerializer.SerializeToUtf8Bytes(
                    new SortedDictionary<string, string>(texts, StringComparer.Ordinal),
                    PreferenceJson.Default.SortedDictionaryStringString
                )
            )
        );

    /// <summary>Renames a damaged file, so that no flush overwrites it or makes it the backup.</summary>
    Dictionary<string, string>? ReadOrSetAside(string name)
    {
        var texts = Read(name);
        if (texts is null && _folder.Exists(name))
            Log.Error($"{name} is damaged; it is kept as {_folder.SetAside(name)}.");
        return texts;
    }

    Dictionary<string, string>? Read(string name)
    {
        if (!_folder.Exists(name))
            return null;
        try
        {
            var texts = JsonSerializer.Deserialize(_folder.Read(name), _json.DictionaryStringString);
            var isWhole =
                texts is { Count: > 0 }
                && !texts.ContainsValue(null!)
                && (!texts.Remove(ChecksumKey, out var checksum) || checksum == Checksum(texts));
            return isWhole ? texts : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
