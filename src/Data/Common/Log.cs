namespace Tarvo.Data.Logging;

/// <summary>Logs faults that records and lookups find in their data. The program decides where the lines go.</summary>
public static class Log
{
    public enum Level
    {
        Info,
        Warning,
        Error,
    }

    public static Action<Level, string> Sink { get; set; } = (level, text) => Console.Error.WriteLine($"{level}: {text}");

    public static void Info(string text) => Sink(Level.Info, text);

    public static void Warning(string text) => Sink(Level.Warning, text);

    public static void Error(string text) => Sink(Level.Error, text);
}
