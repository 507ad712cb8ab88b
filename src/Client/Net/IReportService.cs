namespace Tarvo.Model;

/// <summary>The external services for error reports and analytics.</summary>
public interface IReportService
{
    /// <summary>False when the service can't be used on this machine.</summary>
    Task<bool> Start(string userID);

    /// <summary>Push messages, sent on any thread. There are none if the service can't reach this machine.</summary>
    Observable<PushMessage> Messages => Observable.Never<PushMessage>();

    void InitAttribution(string developerKey);

    /// <param name="consentWait">How long events are held back while the player is asked for consent.</param>
    void StartAttribution(string userID, TimeSpan consentWait);
    void Line(string text);
    void Error(Exception error);

    /// <summary>Sets a value that is attached to every later error.</summary>
    void SetKey(string key, string value);
    void Event(string name, IReadOnlyDictionary<string, string> parameters);
}
