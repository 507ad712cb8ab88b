namespace Faye;

/// <summary>What a client needs of the world: lines and time.</summary>
public sealed record ClientOptions
{
    public Func<string, ISocket> MakeSocket { get; init; } = static endpoint => new WebSocketLine(endpoint);
    public Func<float, Action, IDisposable> StartTimer { get; init; } = Timer.FromSeconds;
}
