using System.Text.Json.Nodes;

namespace Faye;

/// <summary>
/// A Bayeux 1.0 client over one WebSocket. The first subscription or publication shakes hands; from then on one "connect" is always open,
/// as the pulse of the line. It lives on the thread that made it, and calls back there, so it needs no lock.
/// </summary>
public sealed class Client : IDisposable
{
    public const string TransportUp = "transport:up";
    public const string TransportDown = "transport:down";

    enum State
    {
        UNCONNECTED = 1,
        CONNECTING = 2,
        CONNECTED = 3,
        DISCONNECTED = 4,
    }

    readonly ClientOptions _options;
    readonly Logger _logger;
    readonly Dispatcher _dispatcher;
    readonly Dictionary<string, Subscription> _channels = [];
    readonly Dictionary<string, Action<Message>> _responseCallbacks = [];
    readonly Queue<Action> _connectionCallbacks = [];

    State _state = State.UNCONNECTED;
    Advice _advice = new();

    /// <summary>The "connect" that is open.</summary>
    Message? _connectRequest;
    IDisposable? _cycleConnectionTimer;
    IDisposable? _handshakeTimer;
    int _messageId;

    public Client(string endpoint, ClientOptions? options = null, Logger? logger = null)
    {
        (_options, _logger) = (options ?? new(), logger ?? new(Logger.LogLevel.None));
        _dispatcher = new Dispatcher(this, endpoint, _options, _logger) { Timeout = _advice.Timeout / 1000f };
        _logger.Info($"New client created for {endpoint}");
    }

    /// <summary>Told <see cref="TransportUp"/> and <see cref="TransportDown"/>, at each change.</summary>
    public Action<string>? OnTrigger { get; set; }

    string? ClientId => _dispatcher.ClientId;
    bool IsStopped => _advice.Next == Advice.Reconnect.None || _state == State.DISCONNECTED;

    public bool HasChannel(string channel) => _channels.ContainsKey(channel);

    /// <summary>A channel has one subscription: another one takes its place.</summary>
    /// <param name="force">Asks the server even when it sends the channel already.</param>
    /// <exception cref="UriFormatException">The endpoint is no web address.</exception>
    public Subscription Subscribe(string channel, Action<Message> callback, Action? onSuccessfulCallback = null, bool force = false)
    {
        var subscription = new Subscription(channel, callback, onSuccessfulCallback);
        if (!force && HasChannel(channel))
            Confirm(_channels[channel] = subscription);
        else
            Connect(() => SendSubscribe(_channels[channel] = subscription));
        return subscription;
    }

    public IReadOnlyList<Subscription> Subscribe(IEnumerable<string> channels, Action<Message> callback, bool force = false) =>
        [.. channels.Select(channel => Subscribe(channel, callback, null, force))];

    /// <param name="callback">Takes the server's confirmation.</param>
    public void Unsubscribe(string channel, Action<Message>? callback = null)
    {
        if (!_channels.Remove(channel, out var subscription))
            return;
        subscription.Subscribed = false;
        Connect(() =>
        {
            _logger.Info($"Client {ClientId} attempting to unsubscribe from {channel}");
            Send(Own(Channel.UNSUBSCRIBE, "subscription", channel), reply =>
            {
                if (!reply.IsSuccessful)
                    return;
                _logger.Info($"Unsubscription acknowledged for {ClientId} from {channel}");
                callback?.Invoke(reply);
            });
        });
    }

    /// <returns>Ends with the server's answer; fails with an <see cref="InvalidOperationException"/> when that is a refusal.</returns>
    public Task Publish(string channel, JsonNode data)
    {
        var publication = new TaskCompletionSource();
        Connect(() =>
        {
            _logger.Info($"Client {ClientId} queueing published message to {channel}: {data.ToJsonString()}");
            Send(Own(channel, "data", data.DeepClone()), reply => Settle(publication, reply));
        });
        return publication.Task;
    }

    /// <returns>As <see cref="Publish"/> does; nothing when the client isn't connected.</returns>
    public Task? Disconnect()
    {
        if (_state != State.CONNECTED)
            return null;
        _state = State.DISCONNECTED;
        _responseCallbacks.Clear();
        _logger.Info($"Disconnecting {ClientId}");
        var publication = new TaskCompletionSource();
        Send(new(new() { ["channel"] = Channel.DISCONNECT, ["clientId"] = ClientId }), reply =>
        {
            if (reply.IsSuccessful)
                _dispatcher.Dispose();
            Settle(publication, reply);
        });
        _logger.Info($"Clearing channel listeners for {ClientId}");
        _channels.Clear();
        return publication.Task;
    }

    public void Dispose()
    {
        _state = State.DISCONNECTED;
        _cycleConnectionTimer?.Dispose();
        _handshakeTimer?.Dispose();
        _dispatcher.Dispose();
    }

    // --- the connection

    /// <param name="action">Runs once the client is connected.</param>
    void Connect(Action? action = null)
    {
        if (IsStopped)
            return;
        if (action is not null)
            _connectionCallbacks.Enqueue(action);
        if (_state != State.CONNECTED)
        {
            Handshake();
            return;
        }
        _logger.Info($"Calling deferred actions for {ClientId}");
        while (_connectionCallbacks.TryDequeue(out var waiting))
            waiting();
        if (_connectRequest is not null)
            return;
        _logger.Info($"Initiating connection for {ClientId}");
        var request = _connectRequest = Own(Channel.CONNECT, "connectionType", Config.CONNECTION_TYPE);
        Send(request, _ =>
        {
            // One from before the last handshake would start a second pulse.
            if (_connectRequest == request)
                CycleConnection();
        });
    }

    void Handshake()
    {
        if (IsStopped || _state != State.UNCONNECTED)
            return;
        _state = State.CONNECTING;
        _handshakeTimer?.Dispose();
        _logger.Info($"Initiating handshake with {_dispatcher.Endpoint}");
        var offer = new JsonObject
        {
            ["channel"] = Channel.HANDSHAKE,
            ["version"] = Config.BAYEUX_VERSION,
            ["supportedConnectionTypes"] = new JsonArray(Config.CONNECTION_TYPE),
        };
        Send(new(offer), OnHandshake);
    }

    void OnHandshake(Message reply)
    {
        if (!reply.IsSuccessful)
        {
            _logger.Info("Handshake unsuccessful");
            _state = State.UNCONNECTED;
            _handshakeTimer = _options.StartTimer(Dispatcher.Retry, Handshake);
            return;
        }
        (_state, _dispatcher.ClientId) = (State.CONNECTED, reply.ClientId);
        _logger.Info($"Handshake successful: {ClientId}");
        foreach (var subscription in _channels.Values)
            SendSubscribe(subscription);
        Connect();
    }

    void CycleConnection()
    {
        if (_connectRequest is not null)
            _logger.Info($"Closed connection for {ClientId}");
        _connectRequest = null;
        _cycleConnectionTimer?.Dispose();
        _cycleConnectionTimer = _options.StartTimer(_advice.Interval / 1000f, () => Connect());
    }

    void Obey(JsonObject advice)
    {
        _advice = _advice.With(advice);
        _dispatcher.Timeout = _advice.Timeout / 1000f;
        if (_advice.Next != Advice.Reconnect.Handshake)
            return;
        // It asks for one handshake, however many refusals say so.
        _advice = _advice with { Next = Advice.Reconnect.Retry };
        if (_state != State.CONNECTED)
            return;
        (_state, _dispatcher.ClientId) = (State.UNCONNECTED, null);
        foreach (var subscription in _channels.Values)
            subscription.Subscribed = false;
        CycleConnection();
    }

    // --- messages

    void SendSubscribe(Subscription subscription)
    {
        var (channel, askedAs) = (subscription.Channel, ClientId);
        _logger.Info($"Client {ClientId} attempting to subscribe to {channel}");
        Send(Own(Channel.SUBSCRIBE, "subscription", channel), reply =>
        {
            // A server that has forgotten the client refuses the client, not the channel: it is asked again after the handshake.
            if (askedAs != ClientId)
                return;
            if (reply.IsSuccessful)
            {
                _logger.Info($"Subscription acknowledged for {ClientId} to {channel}");
                Confirm(subscription);
                return;
            }
            _channels.Remove(channel);
            subscription.Subscribed = false;
        });
    }

    static void Confirm(Subscription subscription)
    {
        subscription.Subscribed = true;
        subscription.OnSuccessful?.Invoke();
    }

    static void Settle(TaskCompletionSource publication, Message reply)
    {
        if (reply.IsSuccessful)
            publication.TrySetResult();
        else
            publication.TrySetException(new InvalidOperationException($"The server refuses {reply.Channel}."));
    }

    Message Own(string channel, string name, JsonNode value) =>
        new(
            new()
            {
                ["channel"] = channel,
                ["clientId"] = ClientId,
                [name] = value,
            }
        );

    void Send(Message message, Action<Message> onReply)
    {
        message.Id = Util.IntToN(unchecked(++_messageId), 36);
        _responseCallbacks[message.Id] = onReply;
        _dispatcher.Send(message, 1.2f * (_advice.Timeout == 0 ? Dispatcher.Retry : _advice.Timeout / 1000f));
    }

    internal void Receive(Message message)
    {
        Action<Message>? onReply = null;
        if (message.IsReply)
            _responseCallbacks.Remove(message.Id, out onReply);
        if (message.Advice is { } advice)
            Obey(advice);
        if (message.Data is { } data && _channels.TryGetValue(message.Channel, out var subscription))
        {
            if (_logger.NeedOutputBy(Logger.LogLevel.Info))
                _logger.Info($"Client {ClientId} calling listeners for {message.Channel} with {data.ToJsonString()}");
            subscription.Callback(message);
        }
        onReply?.Invoke(message);
    }
}
