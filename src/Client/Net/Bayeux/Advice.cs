using System.Text.Json.Nodes;

namespace Faye;

/// <summary>The server's advice on how to reconnect. Times are in milliseconds.</summary>
public sealed record Advice(Advice.Reconnect Next = Advice.Reconnect.Retry, int Interval = 0, int Timeout = 60_000)
{
    public enum Reconnect
    {
        Handshake = 1,
        Retry = 2,
        None = 3,
    }

    /// <summary>Returns the advice with the server's changes. Missing members and unknown values leave the old ones in place.</summary>
    public Advice With(JsonObject news) =>
        new(
            (news["reconnect"] as JsonValue)?.ToString() switch
            {
                "handshake" => Reconnect.Handshake,
                "retry" => Reconnect.Retry,
                "none" => Reconnect.None,
                _ => Next,
            },
            Milliseconds(news["interval"]) ?? Interval,
            Milliseconds(news["timeout"]) ?? Timeout
        );

    static int? Milliseconds(JsonNode? node) =>
        node is JsonValue value && value.TryGetValue<double>(out var time) && time is >= 0 and <= int.MaxValue ? (int)time : null;
}
