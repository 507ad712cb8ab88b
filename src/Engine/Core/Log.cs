namespace Mirel.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The developer's log. Writes lines out only if <see cref="Output"/> is set; listeners get every line.</summary>
public static class Log
{
    static readonly Lock _gate = new();
    static Action<LogLevel, string>[] _sinks = [];

    /// <summary>Whether lines also go to the error stream.</summary>
    public static bool Output { get; set; }

    /// <summary>Raised for each error passed to <see cref="Exception"/>, on the thread where it happened.</summary>
    public static event Action<Exception>? Uncaught;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Logs an unhandled exception. Ignores cancellations.</summary>
    public static void Exception(Exception error)
    {
        if (error is OperationCanceledException)
            return;
        Error(error.ToString());
        Uncaught?.Invoke(error);
    }

    public static IDisposable Listen(Action<LogLevel, string> sink)
    {
        lock (_gate)
            _sinks = [.. _sinks, sink];
        return R3.Disposable.Create(() =>
        {
            lock (_gate)
                _sinks = _sinks.Where(s => s != sink).ToArray();
        });
    }

    static void Write(LogLevel level, string text)
    {
        if (Output)
            Console.Error.WriteLine($"{level}: {text}");
        foreach (var sink in _sinks)
            sink(level, text);
    }
}
