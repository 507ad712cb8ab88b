using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Tarvo.Server.Tests;

/// <summary>An answer as the game sees it.</summary>
public sealed record TestReply(IReadOnlyDictionary<string, string> Headers, string Text)
{
    public AppStatus Status => (AppStatus)int.Parse(Headers["app-status"], CultureInfo.InvariantCulture);

    public string Message =>
        Headers.TryGetValue("app-message", out var message) ? Encoding.UTF8.GetString(Convert.FromBase64String(message)) : "";

    public JsonElement Body { get; } = JsonDocument.Parse(Text).RootElement;

    /// <summary>The value at a path such as "user_data.items.0.code"; fails the test when it isn't there.</summary>
    public JsonElement this[string path] =>
        path.Split('.').Aggregate(Body, (value, name) => int.TryParse(name, out var index) ? value[index] : value.GetProperty(name));

    /// <summary>The record of a list whose key has the value, such as ("user_data.items", "code", "item_1").</summary>
    public JsonElement Find(string list, string key, object value) =>
        this[list].EnumerateArray().First(record => record.GetProperty(key).ToString() == value.ToString());
}
