using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Mirel.Engine;
using Tarvo.Data;

namespace Tarvo.Model;

/// <summary>
/// A model that outlives the run, as one enciphered document. What can't be read is never written over: it is moved aside first,
/// because the player's only credential may be in it.
/// </summary>
public abstract class SavableModel
{
    const string Damaged = ".damaged";

    [Inject]
    readonly ClientSettings _settings;

    [Inject]
    readonly CrashReportManager _crashReports;
    bool _isUnread;

    /// <summary>The document lies in a file of its own instead of among the preferences.</summary>
    protected virtual bool SaveDividedFile => false;

    /// <summary>Gives the model the state of a first start.</summary>
    protected abstract void Initialize();

    /// <summary>Runs after a document was read.</summary>
    protected virtual void AfterLoad() { }

    protected abstract void ReadDocument(string json);

    protected abstract string WriteDocument();

    /// <summary>Takes up what was saved. False when there was something that can't be used; the model is then as on a first start.</summary>
    public virtual bool Load()
    {
        _isUnread = false;
        var key = GetSaveKey();
        if (!HasSaveKey(key))
        {
            Initialize();
            return true;
        }
        try
        {
            var json = SaveCipher.Decrypt(GetString(key), InstallRandom(), _settings.Own.Saves);
            if (json.Length == 0)
                Initialize();
            else
                ReadDocument(json);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The document may be whole; it stays until something new has to be saved.
            Report(error);
            _isUnread = true;
            Initialize();
            return false;
        }
        catch (Exception error) when (error is FormatException or CryptographicException or JsonException)
        {
            Report(error);
            MoveAside(key);
            Clear();
            return false;
        }
        AfterLoad();
        return true;
    }

    public void Save()
    {
        var key = GetSaveKey();
        if (_isUnread)
            MoveAside(key);
        _isUnread = false;
        SetString(key, SaveCipher.Encrypt(WriteDocument(), InstallRandom(), _settings.Own.Saves));
    }

    public virtual void Clear()
    {
        Initialize();
        Save();
    }

    void Report(Exception error)
    {
        _crashReports.SendErrorLog(error);
        Log.Error($"The saved {GetType().Name} can't be read: {error.Message}");
    }

    /// <summary>Documents are found by the model's name, which therefore never changes.</summary>
    string GetSaveKey() => PayloadCipher.Sha256($"Tarvo.Model.{GetType().Name}@{InstallRandom()}");

    string InstallRandom()
    {
        var (store, key) = (Storage.Preferences, _settings.Own.Saves.RandomKey);
        if (!store.Has(key))
        {
            store.SetString(key, SaveCipher.NewRandom());
            store.Flush();
        }
        return store.GetString(key);
    }

    bool HasSaveKey(string key) => SaveDividedFile ? Storage.Folder.Exists(key) : Storage.Preferences.Has(key);

    string GetString(string key) => SaveDividedFile ? Storage.Folder.ReadText(key) : Storage.Preferences.GetString(key);

    void SetString(string key, string text)
    {
        if (SaveDividedFile)
        {
            Storage.Folder.Write(key, [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)]);
            return;
        }
        Storage.Preferences.SetString(key, text);
        Storage.Preferences.Flush();
    }

    void MoveAside(string key)
    {
        if (SaveDividedFile)
            File.Move(Storage.Folder.PathOf(key), Storage.Folder.PathOf(key + Damaged), overwrite: true);
        else
            Storage.Preferences.SetString(key + Damaged, Storage.Preferences.GetString(key));
    }
}
