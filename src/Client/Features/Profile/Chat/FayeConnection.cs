/*
 * Keeps one WebSocket open to a Bayeux server and hands the data of one channel to a callback. The
 * constructor starts Run, which calls Listen again and again until Dispose cancels the token or
 * the server's advice forbids a return. Listen connects, shakes hands and passes each message it
 * reads to Handle, whose answer depends on the message's channel: handshake, then subscribe and
 * connect, then one connect after another. The client ID and the advised times are shared by these
 * steps without a lock, because they run one after another in a single flow.
 */
using System.Net.WebSockets;
using System.Text.Json;
using System.Text.Json.Nodes;
using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>
/// Hears one channel of a Bayeux server, from its creation until it is disposed. A line that breaks or falls silent is opened anew.
/// Everything is told on the thread that made it.
/// </summary>
public sealed class FayeConnection : IDisposable
{
    /// <summary>
    /// Counts the bytes of a whole message, summed over its parts: 1 &lt;&lt; 20 is 1,048,576.
    /// </summary>
    const int LongestFrame = 1 << 20;
    static readonly TimeSpan _retry = TimeSpan.FromSeconds(5);

    readonly CancellationTokenSource _end = new();
    readonly Uri _address;
    readonly string _channel;
    readonly Action<JsonNode> _receive;
    /// <summary>
    /// Empty until a handshake is answered; while it is empty, Send leaves it out.
    /// </summary>
    string _clientID = "";
    int _messageID;
    /// <summary>
    /// Advice may replace this, and the new value outlives a reconnection. Read waits 1.2 times as
    /// long, so 72 seconds at first.
    /// </summary>
    TimeSpan _timeout = TimeSpan.FromSeconds(60);
    TimeSpan _interval;
    bool _mayRetry = true;

    /// <param name="host">A web address; "http" becomes "ws".</param>
    /// <param name="receive">Takes the data of each message. What it throws costs that message alone.</param>
    public FayeConnection(string host, string channel, Action<JsonNode> receive)
    {
        _address = new Uri(host.StartsWith("http", StringComparison.Ordinal) ? "ws" + host[4..] : host);
        (_channel, _receive) = (channel, receive);
        Run().Forget();
    }

    /// <summary>The server has confirmed that it sends the channel.</summary>
    public bool IsSubscribed { get; private set; }

    /// <summary>
    /// Cancelling ends a pending connect, send, read or delay. Run then leaves its loop, and Tell
    /// passes nothing more on.
    /// </summary>
    public void Dispose() => _end.Cancel();

    async Task Run()
    {
        while (!_end.IsCancellationRequested && _mayRetry)
        {
            try
            {
                await Listen();
            }
            catch (Exception error)
                when (error
                        is WebSocketException
                            or OperationCanceledException
                            or IOException
                            or JsonException
                            or FormatException
                            or ArgumentException
                            or InvalidOperationException
                )
            {
                // A silent line also ends in an OperationCanceledException, but with this token
                // untouched, so it is logged and retried. Only the end by Dispose stays unlogged.
                if (!_end.IsCancellationRequested)
                    Log.Info($"Faye: CONNECTION:DOWN {error.Message}");
            }
            // Reached after an error and after an orderly close alike, so both wait five seconds
            // before the next try.
            IsSubscribed = false;
            if (!_end.IsCancellationRequested && _mayRetry)
                await Task.Delay(_retry, _end.Token).OrCancelled();
        }
    }

    async Task Listen()
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(_address, _end.Token);
        await Handshake(socket);
        while (await Read(socket) is { } messages)
            foreach (var message in messages.OfType<JsonObject>())
                await Handle(socket, message);
    }

    Task Handshake(ClientWebSocket socket)
    {
        // Send would otherwise attach the old ID to the new handshake.
        _clientID = "";
        return Send(socket, "/meta/handshake", ("version", "1.0"), ("supportedConnectionTypes", new JsonArray("websocket")));
    }

    async Task Handle(ClientWebSocket socket, JsonObject message)
    {
        var isSuccessful = message["successful"] is { } successful && successful.GetValue<bool>();
        // Advice comes before the switch because it decides the case: with "none", a connect reply
        // matches no case, and no further question is sent.
        var advised = Obey(message["advice"] as JsonObject);
        switch ((string?)message["channel"])
        {
            case "/meta/handshake" when isSuccessful:
                // The ID has to be stored first, since both requests below carry it.
                _clientID = (string?)message["clientId"] ?? "";
                await Send(socket, "/meta/subscribe", ("subscription", _channel));
                await Connect(socket);
                break;
            case "/meta/handshake":
                throw new WebSocketException("The server refuses the handshake.");
            case "/meta/subscribe":
                IsSubscribed = isSuccessful;
                break;
            case "/meta/connect" when advised == "handshake":
                // The same socket is kept; the reply brings a new ID and subscribes again.
                await Handshake(socket);
                break;
            case "/meta/connect" when _mayRetry:
                // One question is always open: it is the pulse of the line.
                await Task.Delay(_interval, _end.Token);
                await Connect(socket);
                break;
            case { } channel when channel == _channel && message["data"] is { } data:
                Tell(data);
                break;
        }
    }

    Task Connect(ClientWebSocket socket) => Send(socket, "/meta/connect", ("connectionType", "websocket"));

    void Tell(JsonNode data)
    {
        // One frame can hold several messages, so some may still be waiting when a callback
        // disposes the connection.
        if (_end.IsCancellationRequested)
            return;
        try
        {
            _receive(data);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>
    /// Returns the "reconnect" advice, or null if there is none. Without advice the earlier
    /// settings stay; advice that doesn't name "reconnect" allows retrying. Times are milliseconds
    /// and are clamped: a timeout of 1000 becomes 5 seconds.
    /// </summary>
    string? Obey(JsonObject? advice)
    {
        if (advice is null)
            return null;
        if (advice["timeout"] is { } timeout)
            _timeout = TimeSpan.FromMilliseconds(Math.Clamp(timeout.GetValue<int>(), 5000, 600_000));
        if (advice["interval"] is { } interval)
            _interval = TimeSpan.FromMilliseconds(Math.Clamp(interval.GetValue<int>(), 0, 600_000));
        var reconnect = (string?)advice["reconnect"];
        _mayRetry = reconnect != "none";
        return reconnect;
    }

    async Task Send(ClientWebSocket socket, string channel, params (string Name, JsonNode Value)[] more)
    {
        var message = new JsonObject { ["channel"] = channel };
        if (_clientID.Length > 0)
            message["clientId"] = _clientID;
        foreach (var (name, value) in more)
            message[name] = value;
        message["id"] = $"{++_messageID}";
        await socket.SendAsync(JsonSerializer.SerializeToUtf8Bytes(message), WebSocketMessageType.Text, true, _end.Token);
    }

    /// <returns>Nothing once the server has closed the line.</returns>
    async Task<JsonArray?> Read(ClientWebSocket socket)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        // The limit covers one whole message and starts afresh with each call, so any message
        // proves that the line is alive.
        patience.CancelAfter(_timeout * 1.2);
        using var frame = new MemoryStream();
        var buffer = new byte[8192];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer, patience.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                return null;
            // A message can exceed the buffer, and a part may end inside a character, so parsing
            // waits for the last part.
            frame.Write(buffer, 0, part.Count);
            if (frame.Length > LongestFrame)
                throw new IOException("A message of the chat is too long.");
            // JSON that is no array gives an empty list, not null, because null would make Listen
            // end.
            if (part.EndOfMessage)
                return JsonNode.Parse(frame.ToArray()) as JsonArray ?? [];
        }
    }
}
