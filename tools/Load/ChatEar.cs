/*
 * Joins the chat over a WebSocket and counts the greetings that arrive. Listen connects, shakes
 * hands and subscribes, in this order, because the subscription needs the client ID from the
 * handshake. It then leaves Hear running in the background, which raises the counter that Count
 * polls.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tarvo.Load;

/// <summary>Listens to the first room of the chat and counts what players say there.</summary>
sealed class ChatEar
{
    readonly ClientWebSocket _socket = new();
    int _heard;

    public static async Task<ChatEar> Listen(string address)
    {
        var ear = new ChatEar();
        await ear._socket.ConnectAsync(new Uri(address.Replace("http", "ws") + "/chat/1"), default);
        await ear.Send(new { channel = "/meta/handshake", id = "1" });
        var client = (await ear.Read())!.Value.GetProperty("clientId").GetString();
        await ear.Send(
            new
            {
                channel = "/meta/subscribe",
                clientId = client,
                subscription = "/chat/plaza",
                id = "2",
            }
        );
        // Takes the reply to the subscription off the socket, because Hear expects chat data in
        // what it reads.
        await ear.Read();
        _ = ear.Hear();
        return ear;
    }

    /// <summary>How many messages have arrived. Gives the last one some time.</summary>
    public async Task<int> Count(int expected)
    {
        // Checks every 100 ms, at most 50 times, so a missing message costs about five seconds and
        // the result can be below the expected number.
        for (var wait = 0; _heard < expected && wait < 50; wait++)
            await Task.Delay(100);
        return _heard;
    }

    async Task Hear()
    {
        // Ends when Read returns null, on a close frame or a broken connection.
        while (await Read() is { } message)
            if (message.GetProperty("data").GetProperty("content").GetString()!.StartsWith(LoadPlayer.Greeting, StringComparison.Ordinal))
                _heard++;
    }

    Task Send(object message) => _socket.SendAsync(JsonSerializer.SerializeToUtf8Bytes(message), WebSocketMessageType.Text, true, default);

    async Task<JsonElement?> Read()
    {
        // One message may come in several parts, each written behind the last: 10,000 and 500
        // bytes make a length of 10,500. The whole must fit into 16,384 bytes.
        var (buffer, length) = (new byte[1 << 14], 0);
        try
        {
            ValueWebSocketReceiveResult part;
            do
            {
                part = await _socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
            } while (!part.EndOfMessage);
            return part.MessageType == WebSocketMessageType.Close
                ? null
                : JsonDocument.Parse(Encoding.UTF8.GetString(buffer, 0, length)).RootElement[0];
        }
        catch (WebSocketException)
        {
            return null;
        }
    }
}
