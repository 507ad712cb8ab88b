namespace Tarvo.Model;

/// <summary>Sends nothing outside: errors go into a local file, and everything else into the log.</summary>
public sealed class LogReports : IReportService
{
    const string FileName = "errors.log";
    const long MostBytes = 1 << 20;

    readonly Lock _gate = new();
    readonly SortedDictionary<string, string> _keys = new(StringComparer.Ordinal);

    /// <summary>The hashes of the errors written so far. The texts would fill the memory if every frame had an error of its own.</summary>
    readonly HashSet<int> _written = [];

    public Task<bool> Start(string userID) => Task.FromResult(true);

    public void InitAttribution(string developerKey) { }

    public void StartAttribution(string userID, TimeSpan consentWait) { }

    public void Line(string text) => Log.Info(text);

    /// <summary>Can be called on any thread. A repeated error, such as one in every frame, is written once.</summary>
    public void Error(Exception error)
    {
        if (error is OperationCanceledException or ConnectionErrorException { IsTold: true })
            return;
        lock (_gate)
        {
            var text = error.ToString();
            if (_written.Add(text.GetHashCode()))
                Write(text);
        }
    }

    /// <summary>Starts a new file when the current one is full. The old one is kept until the new one is full, too.</summary>
    void Write(string error)
    {
        try
        {
            var path = Storage.Folder.PathOf(FileName);
            if (new FileInfo(path) is { Exists: true, Length: > MostBytes })
                File.Move(path, path + ".old", overwrite: true);
            File.AppendAllLines(path, [$"{DateTime.Now:s} {error}", .. _keys.Select(static key => $"  {key.Key}: {key.Value}")]);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The error couldn't be written down: {failure.Message}");
        }
    }

    public void SetKey(string key, string value)
    {
        lock (_gate)
            _keys[key] = value;
    }

    public void Event(string name, IReadOnlyDictionary<string, string> parameters) =>
        Log.Info($"event {name} {string.Join(", ", parameters.Select(p => $"{p.Key}={p.Value}"))}");
}
