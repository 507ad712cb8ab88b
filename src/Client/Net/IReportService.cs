namespace Tarvo.Model;

/// <summary>The services outside the game that hear of errors and of what players do.</summary>
public interface IReportService
{
    /// <summary>False when the service can't be used on this machine.</summary>
    Task<bool> Start(string userID);
    void StartAttribution(string developerKey, string userID);
    void Line(string text);
    void Error(Exception error);

    /// <summary>Goes along with every later error.</summary>
    void SetKey(string key, string value);
    void Event(string name, IReadOnlyDictionary<string, string> parameters);
}
