using System.Text.Json;
using System.Text.Json.Nodes;

namespace Faye;

/// <summary>Carries messages over one socket at a time. The first message opens it, and the first one after its end opens the next.</summary>
sealed class Transport(Dispatcher dispatcher, string endpoint, ClientOptions options, Logger logger) : IDisposable
{
    /// <summary>Wait for the socket to open.</summary>
    readonly List<Message> _queued = [];

    /// <summary>Not answered yet, whether written or queued.</summary>
    readonly List<Message> _pending = [];

    ISocket? _socket;
    IDisposable? _pingTimer;
    bool _isOpen;
    bool _everConnected;

    public void Send(Message message)
    {
        logger.Debug(() => Line("sending message to", message));
        _pending.Add(message);
        if (_isOpen)
            _socket!.Send(message.ToString());
        else
        {
            _queued.Add(message);
            Connect();
        }
    }

    /// <summary>The message has waited too long: the line that should have carried it is taken for dead.</summary>
    public void Abandon(Message message)
    {
        _queued.Remove(message);
        if (_pending.Remove(message) && _socket is not null)
            OnEnded();
    }

    public void Dispose()
    {
        Close();
        _queued.Clear();
        _pending.Clear();
    }

    void Close()
    {
        _pingTimer?.Dispose();
        var socket = _socket;
        (_socket, _isOpen) = (null, false);
        socket?.Close();
    }

    void Connect()
    {
        if (_socket is not null)
            return;
        var socket = _socket = options.MakeSocket(endpoint);
        socket.Opened += () => WhileCurrent(OnOpened);
        socket.Received += text => WhileCurrent(() => Receive(text));
        socket.Ended += reason =>
        {
            logger.Debug(reason);
            WhileCurrent(OnEnded);
        };
        socket.Connect();

        void WhileCurrent(Action handle)
        {
            if (_socket == socket)
                handle();
        }
    }

    void OnOpened()
    {
        _isOpen = _everConnected = true;
        Ping();
        foreach (var message in _queued)
            _socket!.Send(message.ToString());
        _queued.Clear();
    }

    void Ping()
    {
        _socket!.Send("[]");
        // A server that answers each "connect" at once advises no time-out, and needs no pings in between.
        var period = dispatcher.Timeout > 0 ? dispatcher.Timeout / 2 : Dispatcher.Retry;
        _pingTimer = options.StartTimer(period, Ping);
    }

    void Receive(string text)
    {
        if (Parse(text) is not JsonArray frame)
        {
            logger.Debug("[WebSocekt:OnMessage] received data is not array ");
            return;
        }
        var replies = frame.OfType<JsonObject>().Select(static json => new Message(json)).ToList();
        _pending.RemoveAll(message => replies.Exists(reply => reply.IsReply && reply.Id == message.Id));
        logger.Debug(() => Line("received from", text));
        replies.ForEach(dispatcher.HandleResponse);
    }

    static JsonNode? Parse(string text)
    {
        try
        {
            return JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false });
        }
        catch (JsonException)
        {
            return null;
        }
    }

    void OnEnded()
    {
        var (wasOpen, unanswered) = (_isOpen, _pending.ToList());
        Close();
        _pending.Clear();
        if (!_everConnected)
        {
            // Each message tries again when its own time is up.
            logger.Fatal("WebSocket Closed.");
            return;
        }
        _queued.Clear();
        logger.Debug(() => Line("failed to send to", string.Join(", ", unanswered)));
        foreach (var message in unanswered)
            dispatcher.HandleError(message, immediate: wasOpen);
    }

    string Line(string what, object about) => $"Client {dispatcher.ClientId} {what} {endpoint} via {Config.CONNECTION_TYPE}: {about}";
}
