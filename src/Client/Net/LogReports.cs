using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>A desktop reports to nobody outside: errors go into a file of this device, the rest becomes lines for the developer.</summary>
public sealed class LogReports : IReportService
{
    const string FileName = "errors.log";
    const long MostBytes = 1 << 20;

    public Task<bool> Start(string userID) => Task.FromResult(true);

    public void StartAttribution(string developerKey, string userID) { }

    public void Line(string text) => Log.Info(text);

    public void Error(Exception error)
    {
        if (error is OperationCanceledException)
            return;
        Log.Exception(error);
        try
        {
            var file = new FileInfo(Storage.Folder.PathOf(FileName));
            if (file is { Exists: true, Length: > MostBytes })
                file.Delete();
            File.AppendAllText(file.FullName, $"{DateTime.Now:s} {error}\n");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The error couldn't be written down: {failure.Message}");
        }
    }

    public void SetKey(string key, string value) => Log.Info($"{key}: {value}");

    public void Event(string name, IReadOnlyDictionary<string, string> parameters) =>
        Log.Info($"event {name} {string.Join(", ", parameters.Select(p => $"{p.Key}={p.Value}"))}");
}
