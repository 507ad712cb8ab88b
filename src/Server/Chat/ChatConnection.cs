/*
 * Serves one client's socket with two loops that run side by side: Listen reads requests and acts
 * on them, while Send writes out the frames waiting in a bounded queue. Replies and room messages
 * both enter that queue through Push, so neither has to wait for a slow socket. A handshake must
 * come first, since the other requests need the id it gives out. When either loop stops, Serve
 * stops the other and drops the room listeners.
 */
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Channels;
using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.Chat;

/// <summary>
/// A client that listens, over the Bayeux protocol. It shakes hands, subscribes to rooms, and keeps one "connect" open as its heartbeat.
/// Clients don't publish anything here: they post messages over the API.
/// </summary>
sealed class ChatConnection(WebSocket socket, ChatHall hall, Neighbours neighbours, int channel, TimeProvider clock)
{
    const int LongestMessage = 16_384;
    const int LongestQueue = 256;
    const string RoomPrefix = "/chat/";

    /// <summary>How long the answer to a "connect" waits. Clients give up a little after the advised time.</summary>
    static readonly TimeSpan _pulse = TimeSpan.FromSeconds(25);

    /// <summary>
    /// The timeout is in milliseconds and has to stay longer than the pulse: 30 s against 25 s
    /// leaves 5 s for the answer to arrive.
    /// </summary>
    static readonly object _advice = new
    {
        reconnect = "retry",
        interval = 0,
        timeout = 30_000,
    };

    readonly Channel<byte[]> _frames = Channel.CreateBounded<byte[]>(LongestQueue);
    readonly Dictionary<string, IDisposable> _rooms = [];
    TaskCompletionSource _connect = new();
    string _clientID = "";

    public async Task Serve(CancellationToken ended)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ended);
        Task[] work = [Listen(end.Token), Send(end.Token)];
        try
        {
            // WhenAny doesn't throw when a loop fails, so the other loop is always cancelled
            // first. WhenAll then waits for both and raises the failure, or the cancellation that
            // a normal end causes, for the catch below.
            await Task.WhenAny(work);
            await end.CancelAsync();
            await Task.WhenAll(work);
        }
        catch (Exception exception)
            when (exception is OperationCanceledException or WebSocketException or IOException or ChannelClosedException)
        {
            // Clients come and go.
        }
        finally
        {
            Leave();
        }
    }

    async Task Listen(CancellationToken token)
    {
        // Each message overwrites the one before, so nothing may hold on to this memory after Read
        // returns.
        var buffer = new byte[LongestMessage];
        while (await socket.ReadMessage(buffer, token) is { } message)
            if (!Read(message, token))
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.InvalidPayloadData, "", token);
                return;
            }
    }

    async Task Send(CancellationToken token)
    {
        await foreach (var frame in _frames.Reader.ReadAllAsync(token))
            await socket.SendAsync(frame, WebSocketMessageType.Text, endOfMessage: true, token);
    }

    /// <summary>Reads one message or a list of them. An empty list is only a keep-alive.</summary>
    bool Read(ReadOnlyMemory<byte> text, CancellationToken token)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            // The clone outlives the document, which Pulse needs because it answers its message
            // long after this method has returned.
            var root = document.RootElement.Clone();
            var messages = root.ValueKind == JsonValueKind.Array ? [.. root.EnumerateArray()] : new[] { root };
            foreach (var message in messages)
                Answer(message, token);
            // Objects in a mixed list have been answered by now; any other element still makes
            // Listen close the connection.
            return messages.All(message => message.ValueKind == JsonValueKind.Object);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            // Half a surrogate pair is valid JSON, but not valid text.
            return false;
        }
    }

    void Answer(JsonElement message, CancellationToken token)
    {
        if (message.ValueKind != JsonValueKind.Object)
            return;
        var name = Text(message, "channel");
        if (name == "/meta/handshake")
        {
            Leave();
            _clientID = PlayerStore.NewSecret();
            Reply(message, "", ("version", "1.0"), ("supportedConnectionTypes", new[] { "websocket" }), ("advice", _advice));
            return;
        }

        // Before a handshake the id is empty, and a missing "clientId" also reads as empty, so
        // comparing the two alone would let such a request through.
        if (_clientID.Length == 0 || Text(message, "clientId") != _clientID)
        {
            Reply(message, "401::Unknown client", ("advice", new { reconnect = "handshake", interval = 0 }));
            return;
        }

        var room = Text(message, "subscription");
        switch (name)
        {
            case "/meta/connect":
                // Releases the previous "connect" before its source is replaced; otherwise that
                // one would wait out its full 25 s. Pulse isn't awaited, so Listen can go on
                // reading meanwhile.
                _connect.TrySetResult();
                _connect = new TaskCompletionSource();
                _ = Pulse(message, _connect.Task, token);
                break;
            case "/meta/subscribe":
                Reply(message, Join(room) ? "" : $"404:{room}:Unknown channel", ("subscription", room));
                break;
            case "/meta/unsubscribe":
                if (_rooms.Remove(room, out var listener))
                    listener.Dispose();
                Reply(message, "", ("subscription", room));
                break;
            case "/meta/disconnect":
                Leave();
                Reply(message, "");
                break;
            default:
                Reply(message, $"403:{name}:Forbidden");
                break;
        }
    }

    bool Join(string name)
    {
        if (!name.StartsWith(RoomPrefix, StringComparison.Ordinal) || hall.Find(channel, name[RoomPrefix.Length..]) is not { } room)
            return false;
        // Subscribing again succeeds but keeps the existing listener, so the client doesn't get
        // each message twice.
        if (!_rooms.ContainsKey(name))
            _rooms[name] = room.Listen(Push);
        neighbours.Wake(room);
        return true;
    }

    /// <summary>Answers a "connect" after a while, or at once when the client sends the next one.</summary>
    async Task Pulse(JsonElement message, Task next, CancellationToken token)
    {
        // A timeout or a cancellation ends the wait without an exception, so the reply is queued
        // in every case.
        await next.WaitAsync(_pulse, clock, token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        Reply(message, "", ("advice", _advice));
    }

    void Leave()
    {
        foreach (var listener in _rooms.Values)
            listener.Dispose();
        _rooms.Clear();
        _connect.TrySetResult();
    }

    /// <summary>
    /// An empty error means success, and only then is the client id included. The request's id, if
    /// it has one, is echoed.
    /// </summary>
    void Reply(JsonElement request, string error, params (string Name, object Value)[] more)
    {
        var reply = new Dictionary<string, object> { ["channel"] = Text(request, "channel"), ["successful"] = error.Length == 0 };
        if (request.TryGetProperty("id", out var id))
            reply["id"] = id;
        if (error.Length > 0)
            reply["error"] = error;
        else
            reply["clientId"] = _clientID;
        foreach (var (name, value) in more)
            reply[name] = value;
        Push(JsonSerializer.SerializeToUtf8Bytes(new[] { reply }));
    }

    /// <summary>Disconnects a client that doesn't keep up. It reconnects by itself.</summary>
    void Push(byte[] frame)
    {
        // TryWrite fails at once when 256 frames are waiting. Completing the queue lets Send write
        // those frames and then fail with this exception, which ends Serve.
        if (!_frames.Writer.TryWrite(frame))
            _frames.Writer.TryComplete(new IOException("The client doesn't keep up."));
    }

    /// <summary>
    /// A missing or non-text member reads as empty, so callers need no null checks. The message
    /// must be an object, or TryGetProperty throws.
    /// </summary>
    static string Text(JsonElement message, string name) =>
        message.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";
}
