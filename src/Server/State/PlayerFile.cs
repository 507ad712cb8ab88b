using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Mirel.Engine;

namespace Tarvo.Server.State;

/// <summary>
/// A player's file, "1.json", and its previous version, "1.json.old". A kill at any moment leaves the old or the new state, never half of
/// one. The member "checksum" reveals damage that is still valid JSON; remove it when you edit a file by hand.
/// </summary>
sealed class PlayerFile(string path)
{
    const string ChecksumName = "checksum";

    bool _isRestored;

    /// <summary>When this server last read or wrote the file.</summary>
    DateTime _time;

    public string Path => path;

    string Backup => path + ".old";

    /// <summary>Lists the player's devices, for when nothing else can be opened.</summary>
    string Devices => path + ".devices";

    /// <summary>Exists from a return to the previous version until the player has been told.</summary>
    string Notice => path + ".restored";

    public bool Exists => File.Exists(path) || File.Exists(Backup);

    public bool IsRestored => _isRestored || File.Exists(Notice);

    public void ForgetRestoration()
    {
        _isRestored = false;
        File.Delete(Notice);
    }

    /// <summary>
    /// Reads the sections of the newest intact version. If that is the previous one, it replaces the damaged one: at once, or on a full
    /// disk with the next save.
    /// </summary>
    /// <exception cref="InvalidDataException">Both versions are damaged. They stay as they are.</exception>
    /// <exception cref="IOException">A version can't be opened. It may be intact, so nothing replaces it.</exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public Dictionary<string, byte[]> Read(ILogger log)
    {
        _time = File.GetLastWriteTimeUtc(path);
        try
        {
            return Parse(path);
        }
        catch (InvalidDataException damage) when (File.Exists(Backup))
        {
            log.LogError("{Damage} The version before is tried.", damage.Message);
        }

        var sections = Parse(Backup);
        _isRestored = true;
        if (File.Exists(path))
            log.LogWarning("The damaged file is kept as {File}.", MoveAside());
        try
        {
            File.WriteAllBytes(Notice, []);
            Write(sections);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            log.LogWarning("{Reason} The next save tries again.", exception.Message);
        }

        return sections;
    }

    /// <summary>
    /// Saves the digests of the player's devices. If the disk is full, the next start does it. Until then there is no list, since one that
    /// lacks a device would make that device a stranger.
    /// </summary>
    public void NoteDevices(IEnumerable<string> digests)
    {
        var text = string.Join('\n', digests);
        try
        {
            if (File.Exists(Devices) && File.ReadAllText(Devices) == text)
                return;
            File.Delete(Devices);
            var unfinished = Devices + ".new";
            using (var file = PrivateFiles.Open(unfinished, FileMode.Create))
            {
                file.Write(Encoding.UTF8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }

            FinishedFile.Move(unfinished, Devices);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>
    /// Whether the player's remaining files contain the digest of a device. Files that can't be opened don't count; but if there are no
    /// others, the digest may be in them.
    /// </summary>
    public bool MayMention(string text)
    {
        var left = new[] { path, Backup, Devices }.Where(File.Exists).Select(Text).ToList();
        return left.Count > 0
            && (
                left.TrueForAll(version => version is null)
                || left.Exists(version => version?.Contains(text, StringComparison.Ordinal) == true)
            );

        static string? Text(string file)
        {
            try
            {
                return File.ReadAllText(file);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }

    public void Write(IReadOnlyDictionary<string, byte[]> sections)
    {
        // A cleaner program may have deleted the folder. The player can go on.
        PrivateFiles.CreateFolder(System.IO.Path.GetDirectoryName(path)!);
        var temporary = path + ".new";
        using (var file = PrivateFiles.Open(temporary, FileMode.Create))
        {
            using (var writer = new Utf8JsonWriter(file, new JsonWriterOptions { SkipValidation = true }))
            {
                writer.WriteStartObject();
                foreach (var (name, json) in InOrder(sections))
                {
                    writer.WritePropertyName(name);
                    writer.WriteRawValue(json, skipInputValidation: true);
                }

                writer.WriteString(ChecksumName, Checksum(sections));
                writer.WriteEndObject();
            }

            file.Flush(flushToDisk: true);
        }

        // While the server was running, the player or a cloud service has put another file here. Keep it for them, without its attributes:
        // a read-only copy couldn't be replaced by the next one.
        if (File.Exists(path) && File.GetLastWriteTimeUtc(path) != _time)
        {
            // If it can't be read, the one kept before must stay.
            var replaced = File.ReadAllBytes(path);
            using var file = PrivateFiles.Open(path + ".replaced", FileMode.Create);
            file.Write(replaced);
        }

        FinishedFile.Move(temporary, path, Backup);
        _time = File.GetLastWriteTimeUtc(path);
    }

    static Dictionary<string, byte[]> Parse(string file)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(file), new JsonDocumentOptions { AllowDuplicateProperties = false });
            var sections = document
                .RootElement.EnumerateObject()
                .Where(member => member.Name != ChecksumName)
                .ToDictionary(member => member.Name, member => JsonMarshal.GetRawUtf8Value(member.Value).ToArray());
            if (document.RootElement.TryGetProperty(ChecksumName, out var checksum) && checksum.GetString() != Checksum(sections))
                throw new FormatException("It doesn't match its checksum.");
            PlayerState.Check(sections);
            return sections;
        }
        catch (Exception exception)
            when (exception is JsonException or InvalidOperationException or FormatException or FileNotFoundException)
        {
            throw new InvalidDataException($"{file} can't be read: {exception.Message}", exception);
        }
    }

    static IEnumerable<KeyValuePair<string, byte[]>> InOrder(IReadOnlyDictionary<string, byte[]> sections) =>
        sections.OrderBy(section => section.Key, StringComparer.Ordinal);

    static string Checksum(IReadOnlyDictionary<string, byte[]> sections)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var (name, json) in InOrder(sections))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(name));
            hash.AppendData(json);
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    /// <summary>Renames a file that can't be read, so that a person can examine it.</summary>
    string MoveAside()
    {
        for (var number = 1; ; number++)
        {
            var aside = $"{path}.damaged-{number}";
            if (File.Exists(aside))
                continue;
            File.Move(path, aside);
            return aside;
        }
    }
}
