namespace Faye;

/// <summary>The factories for a client's sockets and timers.</summary>
public sealed record ClientOptions
{
    public Func<string, ISocket> MakeSocket { get; init; } = static endpoint => new WebSocketLine(endpoint);
    public Func<float, Action, IDisposable> StartTimer { get; init; } = Timer.FromSeconds;
}
