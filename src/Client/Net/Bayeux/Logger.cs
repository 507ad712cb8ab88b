namespace Faye;

/// <summary>Writes lines of at least the given level to the game's log.</summary>
public sealed class Logger(Logger.LogLevel level)
{
    public enum LogLevel
    {
        Debug = 0,
        Info = 1,
        Warn = 2,
        Error = 3,
        Fatal = 4,
        None = 10,
    }

    public bool NeedOutputBy(LogLevel line) => level <= line;

    /// <param name="text">Called only if the line is written.</param>
    public void Debug(Func<string> text)
    {
        if (NeedOutputBy(LogLevel.Debug))
            Log.Info(text());
    }

    public void Debug(string text) => Write(LogLevel.Debug, Log.Info, text);

    public void Info(string text) => Write(LogLevel.Info, Log.Info, text);

    public void Warn(string text) => Write(LogLevel.Warn, Log.Warning, text);

    public void Error(string text) => Write(LogLevel.Error, Log.Error, text);

    public void Fatal(string text) => Write(LogLevel.Fatal, Log.Error, "[FATAL ERROR] " + text);

    void Write(LogLevel line, Action<string> write, string text)
    {
        if (NeedOutputBy(line))
            write(text);
    }
}
