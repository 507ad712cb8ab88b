namespace Tarvo.Data;

/// <summary>
/// The server's clock, without a time zone. Every response sets it, and every frame advances it. The device's own clock is never used.
/// </summary>
public static class ServerTime
{
    public static DateTime Now { get; private set; }

    public static void Set(DateTime fromServer) => Now = fromServer;

    /// <summary>Stops at the latest date, so that a server whose clock is there doesn't make frames fail.</summary>
    public static void AddSeconds(double seconds)
    {
        var step = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000));
        Now = Now > DateTime.MaxValue - step ? DateTime.MaxValue : Now + step;
    }
}
