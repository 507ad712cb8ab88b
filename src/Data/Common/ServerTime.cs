namespace Tarvo.Data;

/// <summary>
/// The server's clock as the server writes it, without a zone. Every answer sets it and frames move it on in between; the
/// device's own clock is never asked.
/// </summary>
public static class ServerTime
{
    public static DateTime Now { get; private set; }

    public static void Set(DateTime fromServer) => Now = fromServer;

    /// <summary>A server whose clock is at the end of time makes no frame fail.</summary>
    public static void AddSeconds(double seconds)
    {
        var step = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000));
        Now = Now > DateTime.MaxValue - step ? DateTime.MaxValue : Now + step;
    }
}
