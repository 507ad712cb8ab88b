using System.Text.Json;

namespace Tarvo.Server.State;

/// <summary>Reads and writes a player's file so that a kill at any moment leaves the old or the new state, never half of one.</summary>
static class PlayerFile
{
    public static Dictionary<string, byte[]> Read(string path)
    {
        using var document = JsonDocument.Parse(File.ReadAllBytes(path));
        return document.RootElement.EnumerateObject().ToDictionary(section => section.Name, section => ServerJson.Bytes(section.Value));
    }

    public static void Write(string path, IReadOnlyDictionary<string, byte[]> sections)
    {
        var temporary = path + ".new";
        using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write, FileShare.None, 1 << 16))
        {
            using (var writer = new Utf8JsonWriter(file, new JsonWriterOptions { SkipValidation = true }))
            {
                writer.WriteStartObject();
                foreach (var (name, json) in sections.OrderBy(section => section.Key, StringComparer.Ordinal))
                {
                    writer.WritePropertyName(name);
                    writer.WriteRawValue(json, skipInputValidation: true);
                }

                writer.WriteEndObject();
            }

            file.Flush(flushToDisk: true);
        }

        File.Move(temporary, path, overwrite: true);
    }

    /// <summary>Keeps a file that can't be read under another name, for a human to look at.</summary>
    public static string MoveAside(string path)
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
