using System.Buffers;
using System.Net;
using System.Net.WebSockets;
using System.Text;

namespace Mirel.Engine;

/// <summary>
/// A WebSocket for text messages that can reconnect after it has closed. Raises its events in order, on the thread that created it. Pings
/// the server once a second, and closes the connection if no reply comes.
/// </summary>
public sealed class TextSocket : IDisposable
{
    const int MaxMessageSize = 16 << 20;
    static readonly ProxyForOthers _proxy = new();

    readonly Uri _uri;
    readonly CookieContainer _cookies = new();
    readonly SynchronizationContext? _thread = SynchronizationContext.Current;
    readonly SemaphoreSlim _sending = new(1, 1);
    readonly Lock _gate = new();
    Connection? _connection;
    Task? _connecting;
    bool _disposed;

    sealed class Connection(ClientWebSocket socket)
    {
        public readonly ClientWebSocket Socket = socket;
        public readonly CancellationTokenSource End = new();

        /// <summary>This side has closed the connection, though the message may not have left yet. Later errors don't count.</summary>
        public volatile bool IsLeft;

        public WebSocketState State => IsLeft && Socket.State == WebSocketState.Open ? WebSocketState.CloseSent : Socket.State;
    }

    /// <exception cref="UriFormatException">The address isn't an absolute ws or wss one.</exception>
    public TextSocket(string url, IReadOnlyDictionary<string, string>? cookies = null)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || uri.Scheme is not ("ws" or "wss"))
            throw new UriFormatException("Not a WebSocket address.");
        _uri = uri;
        foreach (var (name, value) in cookies ?? new Dictionary<string, string>())
            _cookies.Add(new Cookie(name, value, "/", uri.Host));
    }

    public event Action? Opened;
    public event Action<string>? Received;

    /// <summary>The connection failed or broke, or a handler of another event threw. After the latter, receiving continues.</summary>
    public event Action<string>? Failed;

    /// <summary>Raised once for each <see cref="Opened"/>, with the server's reason for closing if it gave one.</summary>
    public event Action<string>? Closed;

    public TimeSpan KeepAliveInterval { get; init; } = TimeSpan.FromSeconds(1);
    public TimeSpan KeepAliveTimeout { get; init; } = TimeSpan.FromMilliseconds(250);

    /// <summary>A connection that is lost while it is being opened never reports an error. The next attempt may succeed.</summary>
    public TimeSpan ConnectTimeout { get; init; } = TimeSpan.FromSeconds(10);

    public bool IsOpen => State == WebSocketState.Open;
    public string StateName => State.ToString();

    WebSocketState State
    {
        get
        {
            lock (_gate)
                return _connecting is not null ? WebSocketState.Connecting : _connection?.State ?? WebSocketState.None;
        }
    }

    /// <summary>Opens the connection, or reopens it. Does nothing while it is open. Also raises <see cref="Failed"/> on failure.</summary>
    /// <exception cref="WebSocketException">The server can't be reached or refuses.</exception>
    public Task Connect(CancellationToken token = default)
    {
        lock (_gate)
        {
            ObjectDisposedException.ThrowIf(_disposed, this);
            if (_connecting is not null)
                return _connecting;
            if (_connection?.State == WebSocketState.Open)
                return Task.CompletedTask;
            return _connecting = Task.Run(() => Open(token), CancellationToken.None);
        }
    }

    async Task Open(CancellationToken token)
    {
        var socket = new ClientWebSocket();
        socket.Options.Cookies = _cookies;
        socket.Options.Proxy = _proxy;
        socket.Options.KeepAliveInterval = KeepAliveInterval;
        socket.Options.KeepAliveTimeout = KeepAliveTimeout;
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(token);
        patience.CancelAfter(ConnectTimeout);
        try
        {
            try
            {
                await socket.ConnectAsync(_uri, patience.Token);
            }
            catch (OperationCanceledException) when (!token.IsCancellationRequested)
            {
                throw new WebSocketException(WebSocketError.Faulted, "The server doesn't answer.");
            }
        }
        catch (Exception error)
        {
            socket.Dispose();
            lock (_gate)
                _connecting = null;
            if (error is not OperationCanceledException)
                Raise(() => Failed?.Invoke(error.Message));
            throw;
        }
        var connection = new Connection(socket);
        lock (_gate)
        {
            _connecting = null;
            _connection = connection;
            if (_disposed)
                connection.End.Cancel();
        }
        Raise(() => Opened?.Invoke());
        _ = Receive(connection);
    }

    /// <summary>Sends one message. Concurrent calls take turns.</summary>
    /// <exception cref="WebSocketException">There is no open connection, or it broke.</exception>
    public async Task Send(string text, CancellationToken token = default)
    {
        await _sending.WaitAsync(token);
        try
        {
            var connection = _connection;
            if (connection?.State != WebSocketState.Open)
                throw new WebSocketException(WebSocketError.InvalidState, $"The socket isn't open: {StateName}.");
            await connection.Socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, token);
        }
        finally
        {
            _sending.Release();
        }
    }

    /// <summary>Closes the connection. The server has one second to reply.</summary>
    public async Task Close()
    {
        var connection = _connection;
        if (connection is null || connection.IsLeft)
            return;
        connection.IsLeft = true;
        try
        {
            if (connection.Socket.State == WebSocketState.Open)
                await connection.Socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, connection.End.Token);
            connection.End.CancelAfter(TimeSpan.FromSeconds(1));
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // Already closed; Receive reports it.
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _disposed = true;
            _connection?.End.Cancel();
        }
    }

    async Task Receive(Connection connection)
    {
        var socket = connection.Socket;
        var reason = "";
        var message = new ArrayBufferWriter<byte>();
        try
        {
            while (true)
            {
                var part = await socket.ReceiveAsync(message.GetMemory(8192), connection.End.Token);
                if (part.MessageType == WebSocketMessageType.Close)
                {
                    reason = socket.CloseStatusDescription ?? "";
                    if (socket.State == WebSocketState.CloseReceived)
                        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, connection.End.Token);
                    break;
                }
                message.Advance(part.Count);
                if (message.WrittenCount > MaxMessageSize)
                    throw new WebSocketException("A message is too large.");
                if (!part.EndOfMessage)
                    continue;
                var text = Encoding.UTF8.GetString(message.WrittenSpan);
                message.ResetWrittenCount();
                Raise(() => Received?.Invoke(text));
            }
        }
        catch (Exception) when (connection.IsLeft || connection.End.IsCancellationRequested)
        {
            // Closed from this side.
        }
        catch (Exception error)
        {
            Raise(() => Failed?.Invoke(error.Message));
        }
        finally
        {
            socket.Abort();
            socket.Dispose();
            Raise(() => Closed?.Invoke(reason));
        }
    }

    void Raise(Action handlers)
    {
        if (_thread is null)
            Run();
        else
            _thread.Post(static run => ((Action)run!)(), (Action)Run);

        void Run()
        {
            try
            {
                handlers();
            }
            catch (Exception error)
            {
                Log.Exception(error);
                try
                {
                    Failed?.Invoke(error.Message);
                }
                catch (Exception again)
                {
                    Log.Exception(again);
                }
            }
        }
    }
}
