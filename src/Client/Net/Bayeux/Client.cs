/*
 * Turns subscriptions, publications and unsubscriptions into messages that wait until the server
 * has accepted a handshake. Each request passes through Connect, which queues it and either starts
 * the handshake or runs the queue. OnHandshake stores the client ID, renews the known
 * subscriptions and calls Connect again, which also sends the heartbeat. Replies come back from
 * the dispatcher through the Notifier to Receive, which obeys the server's advice before it runs
 * the callback registered under the message's id.
 */
using System.Text.Json.Nodes;

namespace Faye;

/// <summary>
/// A Bayeux 1.0 client over one WebSocket. The first subscription or publication performs the handshake. From then on, one "connect"
/// message is always pending, as a heartbeat. Use the client on the thread that created it; its callbacks run there too.
/// </summary>
public sealed class Client : IDisposable
{
    public const string TransportUp = "transport:up";
    public const string TransportDown = "transport:down";

    /// <summary>
    /// A failed handshake, or advice to shake hands again, leads back to UNCONNECTED. Handshake
    /// doesn't start from DISCONNECTED, so a client can't be used again after Disconnect.
    /// </summary>
    enum State
    {
        UNCONNECTED = 1,
        CONNECTING = 2,
        CONNECTED = 3,
        DISCONNECTED = 4,
    }

    readonly Dispatcher _dispatcher;
    readonly IDisposable _disposable;
    /// <summary>
    /// Keyed by message id. Receive takes an entry out before calling it, so it runs at most once;
    /// a resent message keeps its id and therefore its entry.
    /// </summary>
    readonly Dictionary<string, SendCallback> _responseCallbacks = [];
    readonly Queue<FayeCallback> _connectionCallbacks = [];

    State _state = State.UNCONNECTED;
    Advice _advice = new();
    Channel.Set _channels = new();

    /// <summary>The pending "connect" message.</summary>
    Message? _connectRequest;
    IDisposable? _cycleConnectionTimer;
    IDisposable? _handshakeTimer;
    int _messageId;

    public Client(string endpoint, ClientOptions? options = null, Logger? logger = null)
    {
        (Options, Logger) = (options ?? new(), logger ?? new(Faye.Logger.LogLevel.None));
        // Advice counts in milliseconds, the dispatcher in seconds.
        _dispatcher = new Dispatcher(this, endpoint) { Timeout = _advice.Timeout / 1000f };
        _disposable = Notifier.OnQueueAddObservable.Subscribe(OnNotification);
        Logger.Info($"New client created for {endpoint}");
    }

    /// <summary>Called with <see cref="TransportUp"/> or <see cref="TransportDown"/> whenever the connection changes.</summary>
    public Action<string>? OnTrigger { get; set; }

    public Notifier Notifier { get; } = new();
    public Logger Logger { get; }

    internal ClientOptions Options { get; }

    string? ClientId => _dispatcher.ClientId;
    /// <summary>
    /// True once the advice is None or the client was disconnected or disposed. Connect then
    /// discards its action, and Handshake does nothing.
    /// </summary>
    bool IsStopped => _advice.Next == Advice.Reconnect.None || _state == State.DISCONNECTED;

    public bool HasChannel(string channel) => _channels.HasSubscription(channel);

    public void Trigger(string eventName) => OnTrigger?.Invoke(eventName);

    /// <summary>Subscribes to a channel. A new subscription replaces the channel's old one.</summary>
    /// <param name="force">Only sends the request to the server again, and keeps the channel's old subscription.</param>
    /// <exception cref="UriFormatException">The endpoint isn't a web address.</exception>
    public Subscription Subscribe(string channel, Action<Message> callback, FayeCallback? onSuccessfulCallback = null, bool force = false)
    {
        var subscription = new Subscription(channel, callback, onSuccessfulCallback);
        // A channel already in the set needs no request: the new subscription takes over locally,
        // and its success callback runs before this method returns.
        if (!force && HasChannel(channel))
        {
            _channels.Subscribe(channel, subscription);
            Confirm(subscription);
            return subscription;
        }
        // The channel joins the set only when this action runs. OnHandshake renews the set before
        // the queue runs, so a subscription made before the handshake isn't requested twice.
        Connect(() =>
        {
            if (!force)
                _channels.Subscribe(channel, subscription);
            SendSubscribe(subscription);
        });
        return subscription;
    }

    public IReadOnlyList<Subscription> Subscribe(IEnumerable<string> channels, Action<Message> callback, bool force = false) =>
        [.. channels.Select(channel => Subscribe(channel, callback, null, force))];

    public void Unsubscribe(string channel, UnsubscriptionCallback? callback = null)
    {
        // Removing the channel first stops delivery at once, even while the request still waits
        // for a connection. For an unknown channel nothing is sent, and the callback doesn't run.
        if (!_channels.Unsubscribe(channel))
            return;
        Connect(() =>
        {
            Logger.Info($"Client {ClientId} attempting to unsubscribe from {channel}");
            Send(Own(Channel.UNSUBSCRIBE, "subscription", channel), reply =>
            {
                if (!reply.IsSuccessful)
                    return;
                Logger.Info($"Unsubscription acknowledged for {ClientId} from {channel}");
                callback?.Invoke(reply);
            });
        });
    }

    public Publication Publish(string channel, JsonNode data)
    {
        var publication = new Publication();
        Connect(() =>
        {
            Logger.Info($"Client {ClientId} queueing published message to {channel}: {data.ToJsonString()}");
            // A JsonNode can have only one parent, so the message needs its own copy in case the
            // caller's data already belongs to another object.
            Send(Own(channel, "data", data.DeepClone()), publication.Settle);
        });
        return publication;
    }

    /// <returns>Null if the client isn't connected.</returns>
    public Publication? Disconnect()
    {
        if (_state != State.CONNECTED)
            return null;
        _state = State.DISCONNECTED;
        // Must come before Send, which registers the callback for the disconnect message itself.
        _responseCallbacks.Clear();
        Logger.Info($"Disconnecting {ClientId}");
        var publication = new Publication();
        Send(new(new() { ["channel"] = Channel.DISCONNECT, ["clientId"] = ClientId }), reply =>
        {
            if (reply.IsSuccessful)
                _dispatcher.Close();
            publication.Settle(reply);
        });
        Logger.Info($"Clearing channel listeners for {ClientId}");
        _channels = new();
        return publication;
    }

    public void Dispose()
    {
        // Set first, so that anything which still reaches Connect or Handshake during the teardown
        // returns early. The server isn't sent a disconnect message.
        _state = State.DISCONNECTED;
        _cycleConnectionTimer?.Dispose();
        _handshakeTimer?.Dispose();
        _disposable.Dispose();
        Notifier.Dispose();
        _dispatcher.Dispose();
    }

    // --- the connection

    /// <param name="action">Runs once the client is connected.</param>
    void Connect(FayeCallback? action = null)
    {
        if (IsStopped)
            return;
        if (action is not null)
            _connectionCallbacks.Enqueue(action);
        // During a handshake this call has no effect, and the action stays queued until
        // OnHandshake calls Connect.
        if (_state != State.CONNECTED)
        {
            Handshake();
            return;
        }
        Logger.Info($"Calling deferred actions for {ClientId}");
        // Each action leaves the queue before it runs, so one that calls Connect again can't be
        // run twice.
        while (_connectionCallbacks.TryDequeue(out var waiting))
            waiting();
        // Keeps the heartbeat single: a publication made while a "connect" is pending runs its
        // action above and stops here.
        if (_connectRequest is not null)
            return;
        Logger.Info($"Initiating connection for {ClientId}");
        var request = _connectRequest = Own(Channel.CONNECT, "connectionType", Config.CONNECTION_TYPE);
        Send(request, _ =>
        {
            // A reply to a "connect" from before the last handshake would start a second heartbeat.
            if (_connectRequest == request)
                CycleConnection();
        });
    }

    void Handshake()
    {
        if (IsStopped || _state != State.UNCONNECTED)
            return;
        // Set before sending, so that further calls to Connect only queue their actions.
        _state = State.CONNECTING;
        // A new request may get here before the retry timer does; without this, the timer would be
        // left running.
        _handshakeTimer?.Dispose();
        Logger.Info($"Initiating handshake with {_dispatcher.Endpoint}");
        _dispatcher.SelectTransport();
        var offer = new JsonObject
        {
            ["channel"] = Channel.HANDSHAKE,
            ["version"] = Config.BAYEUX_VERSION,
            ["supportedConnectionTypes"] = Dispatcher.ConnectionTypes,
        };
        Send(new(offer), OnHandshake);
    }

    void OnHandshake(Message reply)
    {
        if (!reply.IsSuccessful)
        {
            Logger.Info("Handshake unsuccessful");
            // Handshake starts only from UNCONNECTED, so the retry depends on this. Queued actions
            // are kept for it.
            _state = State.UNCONNECTED;
            _handshakeTimer = Options.StartTimer(Dispatcher.DEFAULT_RETRY, Handshake);
            return;
        }
        (_state, _dispatcher.ClientId) = (State.CONNECTED, reply.ClientId);
        Logger.Info($"Handshake successful: {ClientId}");
        // The server knows the new client ID without its subscriptions, so they are requested
        // again. On the first handshake the set is empty.
        foreach (var subscription in _channels.Subscriptions)
            SendSubscribe(subscription);
        Connect();
    }

    /// <summary>
    /// Schedules the next Connect after the advised interval. That sends another "connect" or, if
    /// Obey has reset the state, a handshake. Clearing the pending request is what lets Connect
    /// pass its check.
    /// </summary>
    void CycleConnection()
    {
        if (_connectRequest is not null)
            Logger.Info($"Closed connection for {ClientId}");
        _connectRequest = null;
        _cycleConnectionTimer?.Dispose();
        _cycleConnectionTimer = Options.StartTimer(_advice.Interval / 1000f, () => Connect());
    }

    void Obey(JsonObject advice)
    {
        _advice = _advice.With(advice);
        _dispatcher.Timeout = _advice.Timeout / 1000f;
        if (_advice.Next != Advice.Reconnect.Handshake)
            return;
        // Shake hands only once, however many refusals repeat the advice.
        _advice = _advice with { Next = Advice.Reconnect.Retry };
        // While connecting, a handshake is already under way, and its reply decides what follows.
        if (_state != State.CONNECTED)
            return;
        (_state, _dispatcher.ClientId) = (State.UNCONNECTED, null);
        // Only the flags are reset. The subscriptions stay in the set, from which OnHandshake
        // renews them.
        foreach (var subscription in _channels.Subscriptions)
            subscription.Subscribed = false;
        CycleConnection();
    }

    // --- messages

    void SendSubscribe(Subscription subscription)
    {
        var (channel, askedAs) = (subscription.Channel, ClientId);
        Logger.Info($"Client {ClientId} attempting to subscribe to {channel}");
        Send(Own(Channel.SUBSCRIBE, "subscription", channel), reply =>
        {
            // A server that has forgotten the client refuses the client, not the channel. The next handshake subscribes again.
            if (askedAs != ClientId)
                return;
            if (reply.IsSuccessful)
            {
                Logger.Info($"Subscription acknowledged for {ClientId} to {channel}");
                Confirm(subscription);
                return;
            }
            // Forgets the refused channel, so later handshakes don't ask for it, and a new
            // Subscribe sends a request again.
            _channels.Remove(channel);
            subscription.Subscribed = false;
        });
    }

    static void Confirm(Subscription subscription)
    {
        subscription.Subscribed = true;
        subscription.OnSuccessful?.Invoke();
    }

    /// <summary>
    /// Reads ClientId when called, so call it only once the handshake has set the ID, as the
    /// actions given to Connect do.
    /// </summary>
    Message Own(string channel, string name, JsonNode value) =>
        new(
            new()
            {
                ["channel"] = channel,
                ["clientId"] = ClientId,
                [name] = value,
            }
        );

    void Send(Message message, SendCallback onReply)
    {
        // The id must be set first, since both the callback and the dispatcher's envelope are
        // stored under it. The counter wraps around on overflow instead of throwing.
        message.Id = Util.IntToN(unchecked(++_messageId), 36);
        _responseCallbacks[message.Id] = onReply;
        // Waits a fifth longer than the advised timeout, so a reply sent just at its end isn't
        // taken for lost: 60000 ms gives 72 s. A timeout of 0 falls back to the retry delay,
        // giving 6 s.
        _dispatcher.Send(message, 1.2f * (_advice.Timeout == 0 ? Dispatcher.DEFAULT_RETRY : _advice.Timeout / 1000f));
    }

    void OnNotification(NotificationMessage notification)
    {
        try
        {
            Receive(notification.Message);
        }
        finally
        {
            // Runs even if a listener throws, so that a handled message doesn't stay in the
            // Notifier's queue.
            Notifier.Dequeue(notification);
        }
    }

    void Receive(Message message)
    {
        SendCallback? onReply = null;
        if (message.IsReply)
            _responseCallbacks.Remove(message.Id, out onReply);
        // Must precede the callback. If a refusal advises a handshake, ClientId is null by the
        // time SendSubscribe's callback compares it, and the subscription is kept. Likewise, a
        // "connect" reply finds its request cleared and doesn't cycle twice.
        if (message.Advice is { } advice)
            Obey(advice);
        if (message.Data is { } data)
        {
            // Checked here to avoid serializing the data for a line that wouldn't be written.
            if (Logger.NeedOutputBy(Logger.LogLevel.Info))
                Logger.Info($"Client {ClientId} calling listeners for {message.Channel} with {data.ToJsonString()}");
            _channels.DistributeMessage(message);
        }
        onReply?.Invoke(message);
    }
}
