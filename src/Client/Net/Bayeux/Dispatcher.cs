using System.Text.Json.Nodes;

namespace Faye;

/// <summary>Keeps each message until the server has answered it, and sends it again when the line breaks or stays silent.</summary>
sealed class Dispatcher : IDisposable
{
    /// <summary>Seconds before what has failed is tried again.</summary>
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

    /// <summary>Seconds that the server may take, as it has advised.</summary>
    public float Timeout { get; set; }

    /// <summary>Before each handshake. A web address gives way to its WebSocket, which then stays.</summary>
    public void SelectTransport()
    {
        if (Transport.Get(this) is not { } transport)
            return;
        Logger.Debug($"Selected {Config.CONNECTION_TYPE} transport for {transport.Endpoint}");
        _transport?.Dispose();
        _transport = transport;
    }

    /// <param name="timeout">Seconds to wait for the answer to each send.</param>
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
        // A pushed message has its sender's id, which may equal one of ours by chance.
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

    /// <summary>Ends the line. What is unanswered isn't asked again: the client has said goodbye.</summary>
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
