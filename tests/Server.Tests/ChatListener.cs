/*
 * Talks to the chat over a web socket with JSON messages, for use in tests. Connect opens the
 * socket, shakes hands and keeps the client id from the answer, which Send then adds to later
 * messages. Ask is Send followed by Hear and takes the next message for its answer, so a chat
 * message that arrives in between makes it fail. Tests that expect a late answer, or none, call
 * Send and Hear separately.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tarvo.Server.Tests;

/// <summary>Connects to the chat as the game does: sends single objects, and receives lists.</summary>
public sealed class ChatListener : IDisposable
{
    readonly ClientWebSocket _socket = new();
    string _clientID = "";
    int _lastID;

    /// <param name="host">The address that the login returns.</param>
    public static async Task<ChatListener> Connect(string host)
    {
        var listener = new ChatListener();
        await listener._socket.ConnectAsync(new Uri("ws" + host["http".Length..]), TestContext.Current.CancellationToken);
        var hands = await listener.Ask("/meta/handshake", new { version = "1.0", supportedConnectionTypes = new[] { "websocket" } });
        listener._clientID = hands.GetProperty("clientId").GetString()!;
        return listener;
    }

    public async Task<bool> Subscribe(string room) =>
        (await Ask("/meta/subscribe", new { subscription = room })).GetProperty("successful").GetBoolean();

    /// <summary>Sends a message and reads the answer to it.</summary>
    public async Task<JsonElement> Ask(string channel, object more)
    {
        await Send(channel, more);
        var answer = await Hear();
        Assert.Equal(_lastID.ToString(), answer.GetProperty("id").GetString());
        Assert.Equal(channel, answer.GetProperty("channel").GetString());
        return answer;
    }

    public Task Send(string channel, object more)
    {
        var message = JsonSerializer.SerializeToNode(more)!.AsObject();
        message["channel"] = channel;
        // A client id in the caller's object wins, so a test can pretend to be another client.
        message["clientId"] ??= _clientID;
        message["id"] = (++_lastID).ToString();
        return SendText(message.ToJsonString());
    }

    public Task SendText(string text) =>
        _socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, TestContext.Current.CancellationToken);

    /// <summary>The next message; the server sends each in a list of its own.</summary>
    public async Task<JsonElement> Hear()
    {
        var (buffer, length) = (new byte[1 << 16], 0);
        ValueWebSocketReceiveResult part;
        do
        {
            part = await _socket.ReceiveAsync(buffer.AsMemory(length), TestContext.Current.CancellationToken);
            // A message may come in several parts, so the next one is written behind what is
            // already there.
            length += part.Count;
        } while (!part.EndOfMessage);
        // A close frame also ends the loop. Failing here is how tests notice that the server hung
        // up.
        Assert.True(part.MessageType == WebSocketMessageType.Text, $"The server ended the connection: {_socket.CloseStatus}");
        return Assert.Single(JsonDocument.Parse(buffer.AsMemory(0, length)).RootElement.EnumerateArray());
    }

    public void Dispose() => _socket.Dispose();
}
