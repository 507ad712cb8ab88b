using System.Globalization;

namespace Tarvo.Model.Battle;

/// <summary>The socket to one battle, which can be connected again whenever it has closed. Its events come on the main thread.</summary>
public sealed class WebSocketClient : IDisposable
{
    /// <summary>A late sign of life ends the connection, so a busy machine is given time.</summary>
    static readonly TimeSpan _replyWait = TimeSpan.FromSeconds(3);

    readonly string _url;
    readonly TextSocket _ws;
    readonly Subject<Unit> _open = new();
    readonly Subject<string> _message = new();
    readonly Subject<string> _error = new();
    readonly Subject<string> _close = new();

    public WebSocketClient(string url, int index)
    {
        var cookies = new Dictionary<string, string>
        {
            [CoreModel.BATTLE_SERVER_INDEX_COOKIE] = index.ToString(CultureInfo.InvariantCulture),
        };
        _url = url;
        _ws = new(url, cookies) { KeepAliveTimeout = _replyWait };
        _ws.Opened += () => _open.OnNext(Unit.Default);
        _ws.Received += _message.OnNext;
        _ws.Failed += _error.OnNext;
        _ws.Closed += _close.OnNext;
    }

    public Observable<Unit> OpenCommand => _open;
    public Observable<string> MessageCommand => _message;
    public Observable<string> ErrorCommand => _error;

    /// <summary>A connection that ends slowly may say so when the next one is open already.</summary>
    public Observable<string> CloseCommand => _close;

    /// <summary>Open, and the server has answered every ping in time.</summary>
    public bool IsAlive => _ws.IsOpen;

    public string Description => $"{_url}  ReadyState: {_ws.StateName}";

    /// <summary>Ends when the socket is open or can't be opened; <see cref="ErrorCommand"/> tells why not. Callers share one attempt.</summary>
    public async Task Connect() =>
        await _ws.Connect().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);

    /// <exception cref="InvalidOperationException">The socket isn't open.</exception>
    public Task Send(string message) =>
        IsAlive ? _ws.Send(message) : throw new InvalidOperationException($"Send Connection Error! {message}");

    public void Close() => _ws.Close().Forget();

    public void Dispose() => _ws.Dispose();
}
