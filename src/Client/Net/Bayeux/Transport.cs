using System.Text.Json;
using System.Text.Json.Nodes;

namespace Faye;

/// <summary>Sends messages over one socket at a time. The first message opens it, and the first after its end opens the next.</summary>
sealed class Transport(Dispatcher dispatcher, string endpoint) : IDisposable
{
    const string Web = "http";

    enum State
    {
        UNDEFINED = -1,
        UNCONNECTED = 1,
        CONNECTING = 2,
        CONNECTED = 3,
    }

    /// <summary>One send of a message.</summary>
    public sealed class Request(Transport transport, Message message)
    {
        public Message Message => message;

        /// <summary>Abandons the send. If it is still unanswered, its connection counts as dead, whether it has opened or not.</summary>
        public void Close()
        {
            transport._queued.Remove(this);
            if (transport._pending.Remove(this) && transport._socket is not null)
                transport.OnEnded();
        }
    }

    /// <summary>Sends that wait for the socket to open.</summary>
    readonly List<Request> _queued = [];

    /// <summary>Unanswered sends, whether written or queued.</summary>
    readonly List<Request> _pending = [];

    State _state = State.UNDEFINED;
    ISocket? _socket;
    IDisposable? _pingTimer;

    public string Endpoint => endpoint;
    public bool EverConnected { get; private set; }

    Logger Logger => dispatcher.Logger;

    /// <summary>Returns the WebSocket for an HTTP address, with TLS for HTTPS. Null if the dispatcher's endpoint isn't one.</summary>
    public static Transport? Get(Dispatcher dispatcher) =>
        dispatcher.Endpoint.StartsWith(Web, StringComparison.Ordinal) ? new(dispatcher, "ws" + dispatcher.Endpoint[Web.Length..]) : null;

    public Request Send(Message message)
    {
        Logger.Debug(() => Line("sending message to", message));
        var request = new Request(this, message);
        _pending.Add(request);
        if (_state == State.CONNECTED)
            Write(request);
        else
            _queued.Add(request);
        Connect();
        return request;
    }

    public void Close()
    {
        _pingTimer?.Dispose();
        var socket = _socket;
        (_socket, _state) = (null, State.UNCONNECTED);
        socket?.Close();
    }

    public void Dispose()
    {
        Close();
        _queued.Clear();
        _pending.Clear();
        _state = State.UNDEFINED;
    }

    void Connect()
    {
        if (_state is not (State.UNCONNECTED or State.UNDEFINED))
            return;
        var socket = _socket = dispatcher.Options.MakeSocket(endpoint);
        _state = State.CONNECTING;
        socket.Opened += () => WhileCurrent(OnOpened);
        socket.Received += text => WhileCurrent(() => Receive(text));
        socket.Ended += reason =>
        {
            Logger.Debug(reason);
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
        (_state, EverConnected) = (State.CONNECTED, true);
        Ping();
        _queued.ForEach(Write);
        _queued.Clear();
    }

    void Write(Request request) => _socket!.Send(request.Message.ToString());

    void Ping()
    {
        _socket!.Send("[]");
        // Without this, a server that advises a timeout of 0 would be pinged without a pause.
        var period = dispatcher.Timeout > 0 ? dispatcher.Timeout / 2 : Dispatcher.DEFAULT_RETRY;
        _pingTimer = dispatcher.Options.StartTimer(period, Ping);
    }

    void Receive(string text)
    {
        if (Parse(text) is not JsonArray frame)
        {
            Logger.Debug("[WebSocekt:OnMessage] received data is not array ");
            return;
        }
        var replies = frame.OfType<JsonObject>().Select(static json => new Message(json)).ToList();
        _pending.RemoveAll(request => replies.Exists(reply => reply.IsReply && reply.Id == request.Message.Id));
        Logger.Debug(() => Line("received from", text));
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
        var (wasOpen, unanswered) = (_state == State.CONNECTED, _pending.ConvertAll(static request => request.Message));
        Close();
        _pending.Clear();
        if (!EverConnected)
        {
            // Each message is resent when its own timeout expires.
            Logger.Fatal("WebSocket Closed.");
            return;
        }
        _queued.Clear();
        HandleError(unanswered, immediate: wasOpen);
    }

    void HandleError(List<Message> messages, bool immediate)
    {
        Logger.Debug(() => Line("failed to send to", string.Join(", ", messages)));
        foreach (var message in messages)
            dispatcher.HandleError(message, immediate);
    }

    string Line(string what, object about) => $"Client {dispatcher.ClientId} {what} {endpoint} via {Config.CONNECTION_TYPE}: {about}";
}
