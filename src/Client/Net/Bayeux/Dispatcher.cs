using System.Text.Json.Nodes;

namespace Faye;

/// <summary>Keeps each message until the server has replied, and resends it if the connection breaks or the reply is late.</summary>
sealed class Dispatcher : IDisposable
{
    /// <summary>Seconds before a failed attempt is repeated.</summary>
    public const float DEFAULT_RETRY = 5;

    enum State
    {
        UP = 1,
        DOWN = 2,
    }

    readonly Dictionary<string, Envelope> _envelopes = [];
    readonly Client _client;

    /// <summary>Null after disposal.</summary>
    Transport? _transport;
    State _state;

    public Dispatcher(Client client, string endpoint)
    {
        _client = client;
        _transport = new Transport(this, endpoint);
    }

    public static JsonNode ConnectionTypes => JsonNode.Parse(Config.MANDATORY_CONNECTION_TYPES)!;

    public string Endpoint => _transport?.Endpoint ?? "";
    public Logger Logger => _client.Logger;
    public ClientOptions Options => _client.Options;

    /// <summary>Null before the handshake.</summary>
    public string? ClientId { get; set; }

    /// <summary>Seconds that the server may take to reply, as it has advised.</summary>
    public float Timeout { get; set; }

    /// <summary>Called before each handshake. Replaces an HTTP transport with its WebSocket, once and for all.</summary>
    public void SelectTransport()
    {
        if (Transport.Get(this) is not { } transport)
            return;
        Logger.Debug($"Selected {Config.CONNECTION_TYPE} transport for {transport.Endpoint}");
        _transport?.Dispose();
        _transport = transport;
    }

    /// <param name="timeout">Seconds to wait for the reply each time the message is sent.</param>
    public void Send(Message message, float timeout)
    {
        if (_transport is null)
            return;
        if (!_envelopes.TryGetValue(message.Id, out var envelope))
            _envelopes[message.Id] = envelope = new(message, new Scheduler(DEFAULT_RETRY, timeout));
        Send(envelope);
    }

    void Send(Envelope envelope)
    {
        if (_transport is null || envelope is not { Request: null, Timer: null })
            return;
        if (!envelope.Scheduler.IsDeliverable())
        {
            _envelopes.Remove(envelope.Message.Id);
            return;
        }
        envelope.Timer = Options.StartTimer(envelope.Scheduler.Timeout, () => HandleError(envelope.Message, immediate: false));
        envelope.Scheduler.Send();
        envelope.Request = _transport.Send(envelope.Message);
    }

    public void HandleResponse(Message reply)
    {
        // A pushed message has its sender's id, which may happen to equal one of ours.
        if (reply.IsReply && _envelopes.Remove(reply.Id, out var envelope))
            envelope.StopTimer();
        _client.Notifier.Enqueue(reply);
        Announce(State.UP);
    }

    public void HandleError(Message message, bool immediate)
    {
        if (_envelopes.GetValueOrDefault(message.Id) is not { Request: { } request } envelope)
            return;
        envelope.StopTimer();
        envelope.Request = null;
        request.Close();
        if (immediate)
            Send(envelope);
        else
            envelope.Timer = Options.StartTimer(envelope.Scheduler.Interval, () =>
            {
                envelope.StopTimer();
                Send(envelope);
            });
        Announce(State.DOWN);
    }

    /// <summary>Closes the connection. Unanswered messages aren't resent, since the client has disconnected.</summary>
    public void Close()
    {
        foreach (var envelope in _envelopes.Values)
            envelope.StopTimer();
        _envelopes.Clear();
        _transport?.Close();
    }

    public void Dispose()
    {
        Close();
        _transport?.Dispose();
        _transport = null;
    }

    void Announce(State state)
    {
        if (_state == state || _transport is null)
            return;
        _state = state;
        _client.Trigger(state == State.UP ? Client.TransportUp : Client.TransportDown);
    }
}
