using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tarvo.Model;

/// <summary>
/// A model that is saved across runs, as one encrypted document. An unreadable document is never overwritten, but moved aside first,
/// because it may contain the player's only credential.
/// </summary>
public abstract class SavableModel
{
    const string Damaged = ".damaged";
    const string Earlier = ".old";

    [Inject]
    readonly ClientSettings _settings;

    [Inject]
    readonly CrashReportManager _crashReports;

    [Inject]
    protected readonly DiskNotice _diskNotice;
    bool _isUnread;

    /// <summary>Whether the document has a file of its own. Otherwise it is saved among the preferences.</summary>
    protected virtual bool SaveDividedFile => false;

    /// <summary>Resets the model to its state on a first start.</summary>
    protected abstract void Initialize();

    /// <summary>Called after a document has been read.</summary>
    protected virtual void AfterLoad() { }

    protected abstract void ReadDocument(string json);

    protected abstract string WriteDocument();

    /// <summary>The damage found by the last <see cref="Load"/>.</summary>
    public SaveDamage Damage { get; private set; }

    /// <summary>Whether the device holds a document of this model.</summary>
    public bool IsSaved => HasSaveKey(GetSaveKey());

    /// <summary>
    /// Loads the saved document, or the previous version if that is damaged. Returns false if there was something but none of it is usable;
    /// the model is then as on a first start.
    /// </summary>
    public virtual bool Load()
    {
        (_isUnread, Damage) = (false, SaveDamage.None);
        var key = GetSaveKey();
        if (!HasSaveKey(key) && !(SaveDividedFile && Storage.Folder.Exists(key + Earlier)))
        {
            Initialize();
            return true;
        }
        try
        {
            if (!HasSaveKey(key) || !TryRead(GetString(key)))
                Damage = GetEarlier(key) is { } earlier && TryRead(earlier) ? SaveDamage.Restored : SaveDamage.Lost;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The document may be intact, so leave it in place until there is something new to save.
            Report(error, "read");
            (_isUnread, Damage) = (true, SaveDamage.Lost);
            Initialize();
            return false;
        }
        if (Damage != SaveDamage.None)
            MoveAside(key);
        if (Damage == SaveDamage.Lost)
        {
            Clear();
            return false;
        }
        AfterLoad();
        if (Damage == SaveDamage.Restored)
            Save();
        return true;
    }

    /// <summary>Saves the model. If the disk can't be written, the game goes on, and the player is told that changes won't last.</summary>
    /// <returns>False if the disk can't be written.</returns>
    public bool Save()
    {
        try
        {
            var key = GetSaveKey();
            if (_isUnread)
                MoveAside(key);
            _isUnread = false;
            SetString(key, SaveCipher.Encrypt(InAscii(WriteDocument()), InstallRandom(), _settings.Own.Saves));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Report(error, "written");
            TellUnsaved();
            return false;
        }
    }

    protected virtual void TellUnsaved() => _diskNotice.TellOnce();

    public virtual void Clear()
    {
        Initialize();
        Save();
    }

    /// <summary>Escapes all non-ASCII characters of the JSON.</summary>
    static string InAscii(string json) =>
        Ascii.IsValid(json) ? json : string.Concat(json.Select(letter => char.IsAscii(letter) ? $"{letter}" : $"\\u{(int)letter:x4}"));

    bool TryRead(string text)
    {
        try
        {
            var json = SaveCipher.Decrypt(text, InstallRandom(), _settings.Own.Saves);
            // One damaged character decrypts to eight arbitrary ones, which would still be valid JSON within a string.
            if (!Ascii.IsValid(json))
                throw new FormatException("The document holds characters that were never written.");
            if (json.Length == 0)
                Initialize();
            else
                ReadDocument(json);
            return true;
        }
        catch (Exception error) when (error is FormatException or CryptographicException or JsonException)
        {
            Report(error, "read");
            return false;
        }
    }

    void Report(Exception error, string whatFailed)
    {
        _crashReports.SendErrorLog(error);
        Log.Error($"The saved {GetType().Name} can't be {whatFailed}: {error.Message}");
    }

    /// <summary>Includes the model's class name, which therefore must never change.</summary>
    string GetSaveKey() => CryptoLib.Sha256($"Tarvo.Model.{GetType().Name}@{InstallRandom()}");

    string InstallRandom()
    {
        var (store, key) = (Storage.Preferences, _settings.Own.Saves.RandomKey);
        if (!store.Has(key))
        {
            // There are documents, but not the value that they were encrypted with: this isn't a first start.
            if (Directory.EnumerateFiles(Storage.Folder.Path).Any(IsDocument))
                store.Damage = SaveDamage.Lost;
            store.SetString(key, SaveCipher.NewRandom());
            store.Flush();
        }
        return store.GetString(key);
    }

    static bool IsDocument(string path) => Path.GetFileName(path) is { Length: 64 } name && name.All(char.IsAsciiHexDigitLower);

    bool HasSaveKey(string key) => SaveDividedFile ? Storage.Folder.Exists(key) : Storage.Preferences.Has(key);

    string GetString(string key) => SaveDividedFile ? Storage.Folder.ReadText(key) : Storage.Preferences.GetString(key);

    string? GetEarlier(string key) =>
        !SaveDividedFile ? Storage.Preferences.GetEarlier(key)
        : Storage.Folder.Exists(key + Earlier) ? Storage.Folder.ReadText(key + Earlier)
        : null;

    void SetString(string key, string text)
    {
        if (SaveDividedFile)
        {
            Storage.Folder.Write(key, [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)], key + Earlier);
            return;
        }
        Storage.Preferences.SetString(key, text);
        Storage.Preferences.Flush();
    }

    void MoveAside(string key)
    {
        if (!HasSaveKey(key))
            return;
        if (SaveDividedFile)
            Storage.Folder.SetAside(key);
        else
            Storage.Preferences.SetString(key + Damaged, Storage.Preferences.GetString(key));
    }
}
