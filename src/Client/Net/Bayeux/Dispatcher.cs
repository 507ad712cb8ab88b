namespace Faye;

/// <summary>Keeps each message until the server has answered it, and sends it again when the line breaks or stays silent.</summary>
sealed class Dispatcher : IDisposable
{
    /// <summary>Seconds before what has failed is tried again.</summary>
    public const float Retry = 5;

    /// <param name="timeout">Seconds to wait for the answer to each send.</param>
    sealed class Envelope(Message message, float timeout)
    {
        public Message Message => message;
        public float Timeout => timeout;
        public bool IsInFlight { get; set; }

        /// <summary>The wait for the answer, or for the next try.</summary>
        public IDisposable? Timer { get; set; }
    }

    readonly Dictionary<string, Envelope> _envelopes = [];
    readonly Client _client;
    readonly ClientOptions _options;
    readonly Transport _transport;
    bool? _isUp;
    bool _isDisposed;

    /// <param name="endpoint">A web address; its "http" becomes "ws".</param>
    public Dispatcher(Client client, string endpoint, ClientOptions options, Logger logger)
    {
        (_client, _options) = (client, options);
        Endpoint = endpoint.StartsWith("http", StringComparison.Ordinal) ? "ws" + endpoint["http".Length..] : endpoint;
        _transport = new Transport(this, Endpoint, options, logger);
        logger.Debug($"Selected {Config.CONNECTION_TYPE} transport for {Endpoint}");
    }

    public string Endpoint { get; }

    /// <summary>None before the handshake.</summary>
    public string? ClientId { get; set; }

    /// <summary>Seconds that the server may take, as it has advised.</summary>
    public float Timeout { get; set; }

    public void Send(Message message, float timeout)
    {
        if (!_isDisposed)
            Send(_envelopes[message.Id] = new Envelope(message, timeout));
    }

    void Send(Envelope envelope)
    {
        envelope.IsInFlight = true;
        envelope.Timer = _options.StartTimer(envelope.Timeout, () => OnTimeout(envelope.Message));
        _transport.Send(envelope.Message);
    }

    void OnTimeout(Message message)
    {
        HandleError(message, immediate: false);
        _transport.Abandon(message);
    }

    public void HandleResponse(Message reply)
    {
        if (_isDisposed)
            return;
        // A pushed message has its sender's id, which may equal one of ours by chance.
        if (reply.IsReply && _envelopes.Remove(reply.Id, out var envelope))
            envelope.Timer?.Dispose();
        _client.Receive(reply);
        SetUp(true);
    }

    public void HandleError(Message message, bool immediate)
    {
        if (_envelopes.GetValueOrDefault(message.Id) is not { IsInFlight: true } envelope)
            return;
        envelope.Timer?.Dispose();
        envelope.IsInFlight = false;
        if (immediate)
            Send(envelope);
        else
            envelope.Timer = _options.StartTimer(Retry, () => Send(envelope));
        SetUp(false);
    }

    public void Dispose()
    {
        _isDisposed = true;
        foreach (var envelope in _envelopes.Values)
            envelope.Timer?.Dispose();
        _envelopes.Clear();
        _transport.Dispose();
    }

    void SetUp(bool isUp)
    {
        if (_isUp == isUp || _isDisposed)
            return;
        _isUp = isUp;
        _client.OnTrigger?.Invoke(isUp ? Client.TransportUp : Client.TransportDown);
    }
}
