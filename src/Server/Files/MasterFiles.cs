using System.Text.Json;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>
/// The master tables as files to download: encrypted, in a few parts of similar size, and named after their content, so that clients
/// download them again exactly when something has changed.
/// </summary>
public sealed class MasterFiles
{
    const int Parts = 4;

    readonly string[] _files;

    public MasterFiles(GameWorld world, SharedSettings settings)
    {
        var tables = world.Tables.ToDictionary(table => table.Name, table => table.Rows);
        var written = TableNames
            .InFiles.Select(name => (Name: name, Json: ServerJson.Write(tables.GetValueOrDefault(name) ?? Array.Empty<object>())))
            .ToList();
        var parts = Split(written);
        Hash = CryptoLib.Sha256(string.Concat(parts))[..16];
        Version = NumberOf(Hash);
        _files = [.. parts.Select(part => CryptoLib.Encrypt(part, settings.Cipher.Key, Version))];
    }

    public string Hash { get; }
    public long Version { get; }
    public int Count => _files.Length;

    /// <summary>The content of "master_{version}_{hash}.size.json" or "….{part}.json"; null if the name isn't current.</summary>
    public string? Find(string name)
    {
        var stem = $"master_{Version}_{Hash}.";
        if (!name.StartsWith(stem, StringComparison.Ordinal) || !name.EndsWith(".json", StringComparison.Ordinal))
            return null;
        var part = Path.GetFileNameWithoutExtension(name[stem.Length..]);
        if (part == "size")
            return string.Join(',', _files.Select(file => file.Length));
        return int.TryParse(part, out var index) && index >= 0 && index < _files.Length ? _files[index] : null;
    }

    /// <summary>Clients notice a change by the version alone, so it is calculated from the content.</summary>
    public static long NumberOf(string hash) => Convert.ToInt64(hash[..7], 16) + 1;

    /// <summary>Keeps each table in one part. The largest are added first, each to the smallest part so far.</summary>
    static string[] Split(List<(string Name, byte[] Json)> tables)
    {
        var parts = Enumerable.Range(0, Parts).Select(_ => (Tables: new List<(string Name, byte[] Json)>(), Size: new int[1])).ToList();
        foreach (var table in tables.OrderByDescending(table => table.Json.Length).ThenBy(table => table.Name, StringComparer.Ordinal))
        {
            var smallest = parts.MinBy(part => part.Size[0]);
            smallest.Tables.Add(table);
            smallest.Size[0] += table.Json.Length;
        }

        return [.. parts.Select(part => Write(part.Tables))];
    }

    static string Write(List<(string Name, byte[] Json)> tables)
    {
        var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text))
        {
            writer.WriteStartObject();
            foreach (var (name, json) in tables)
            {
                writer.WritePropertyName(name);
                writer.WriteRawValue(json, skipInputValidation: true);
            }

            writer.WriteEndObject();
        }

        return System.Text.Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }
}
