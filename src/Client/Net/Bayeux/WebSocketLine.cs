using System.Net.WebSockets;

namespace Faye;

/// <summary>A real WebSocket. It raises its events on the thread that created it.</summary>
sealed class WebSocketLine : ISocket
{
    readonly TextSocket _socket;
    Task _sending = Task.CompletedTask;

    /// <exception cref="UriFormatException">The endpoint isn't a WebSocket address.</exception>
    public WebSocketLine(string endpoint)
    {
        // The protocol has its own heartbeat.
        _socket = new(endpoint) { KeepAliveInterval = Timeout.InfiniteTimeSpan, KeepAliveTimeout = Timeout.InfiniteTimeSpan };
        _socket.Opened += () => Opened?.Invoke();
        _socket.Received += text => Received?.Invoke(text);
        _socket.Failed += reason => Ended?.Invoke(reason);
        _socket.Closed += reason => Ended?.Invoke(reason);
    }

    public event Action? Opened;
    public event Action<string>? Received;
    public event Action<string>? Ended;

    public void Connect() => Quietly(_socket.Connect()).Forget();

    public void Send(string text) => _sending = Quietly(_socket.Send(text));

    public void Close() => CloseAfterSending().Forget();

    async Task CloseAfterSending()
    {
        await Task.WhenAny(_sending, Task.Delay(TimeSpan.FromSeconds(1))).ConfigureAwait(false);
        if (_socket.IsOpen && _sending.IsCompleted)
            await _socket.Close().ConfigureAwait(false);
        else
            _socket.Dispose();
    }

    /// <summary>Ignores connection errors, which <see cref="Ended"/> reports.</summary>
    static async Task Quietly(Task work)
    {
        try
        {
            await work.ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or IOException or ObjectDisposedException) { }
    }
}
