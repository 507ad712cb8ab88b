using System.Text.Json.Nodes;

namespace Faye;

/// <summary>One message, sent or received. A member of the wrong type reads as if it were missing.</summary>
public sealed class Message(JsonObject json)
{
    /// <summary>Empty for none.</summary>
    public string Id
    {
        get => Text("id");
        set => json["id"] = value;
    }

    public string Channel => Text("channel");
    public string ClientId => Text("clientId");
    public JsonNode? Data => json["data"];
    public JsonObject? Advice => json["advice"] as JsonObject;

    /// <summary>Whether this is a reply to a message of the client. All others are pushed.</summary>
    public bool IsReply => json.ContainsKey("successful");
    public bool IsSuccessful => json["successful"] is JsonValue value && value.TryGetValue<bool>(out var isTrue) && isTrue;

    public override string ToString() => json.ToJsonString();

    string Text(string name) => (json[name] as JsonValue)?.ToString() ?? "";
}
