using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>A desktop reports to nobody outside: everything becomes a line for the developer.</summary>
public sealed class LogReports : IReportService
{
    public Task<bool> Start(string userID) => Task.FromResult(true);

    public void StartAttribution(string developerKey, string userID) { }

    public void Line(string text) => Log.Info(text);

    public void Error(Exception error) => Log.Exception(error);

    public void SetKey(string key, string value) => Log.Info($"{key}: {value}");

    public void Event(string name, IReadOnlyDictionary<string, string> parameters) =>
        Log.Info($"event {name} {string.Join(", ", parameters.Select(p => $"{p.Key}={p.Value}"))}");
}
