using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Tarvo.Data;

/// <summary>
/// Settings that lie in a JSON file beside the program; an environment variable such as "Cipher__Key" overrides one. Nothing has a
/// default in code, so no key is ever built in.
/// </summary>
public static class SettingsFile
{
    /// <summary>Reads a file of the program's folder.</summary>
    /// <param name="form">Written by the compiler: finding it out at the start would delay the window.</param>
    public static T Read<T>(string name, JsonTypeInfo<T> form)
        where T : class, new()
    {
        var document = JsonNode.Parse(File.ReadAllText(PathOf(name))) as JsonObject ?? [];
        foreach (DictionaryEntry variable in Environment.GetEnvironmentVariables())
            Override(document, ((string)variable.Key).Split("__"), (string?)variable.Value);
        return document.Deserialize(form) ?? new T();
    }

    public static void Need(bool isRight, string file, string name)
    {
        if (!isRight)
            throw new InvalidDataException($"{PathOf(file)}: the setting {name} is missing or has the wrong form.");
    }

    static string PathOf(string name) => Path.Combine(AppContext.BaseDirectory, name);

    /// <summary>Only settings that the file knows can be overridden; the environment is full of other things.</summary>
    static void Override(JsonObject document, string[] path, string? value)
    {
        foreach (var name in path[..^1])
        {
            if (document[name] is not JsonObject inner)
                return;
            document = inner;
        }

        if (document[path[^1]] is JsonValue)
            document[path[^1]] = value;
    }
}
