using System.Globalization;

namespace Tarvo.Model.Battle;

/// <summary>The socket of a battle, which can be reconnected whenever it has closed. Its events are raised on the main thread.</summary>
public sealed class WebSocketClient : IDisposable
{
    /// <summary>How long the server may take to answer a ping before the connection is closed. A busy machine needs the time.</summary>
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

    /// <summary>Sent when a connection has closed. If that takes long, the next one may already be open.</summary>
    public Observable<string> CloseCommand => _close;

    /// <summary>Whether the socket is open and the server has answered every ping in time.</summary>
    public bool IsAlive => _ws.IsOpen;

    public string Description => $"{_url}  ReadyState: {_ws.StateName}";

    /// <summary>Completes when the socket is open or has failed, see <see cref="ErrorCommand"/>. Callers share one attempt.</summary>
    public async Task Connect() =>
        await _ws.Connect().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);

    /// <exception cref="InvalidOperationException">The socket isn't open.</exception>
    public Task Send(string message) =>
        IsAlive ? _ws.Send(message) : throw new InvalidOperationException($"Send Connection Error! {message}");

    public void Close() => _ws.Close().Forget();

    public void Dispose() => _ws.Dispose();
}
