namespace Tarvo.Model;

/// <summary>The services outside the game that hear of errors and of what players do.</summary>
public interface IReportService
{
    /// <summary>False when the service can't be used on this machine.</summary>
    Task<bool> Start(string userID);

    /// <summary>On any thread. Nothing comes where the service has no way to this machine.</summary>
    Observable<PushMessage> Messages => Observable.Never<PushMessage>();

    void InitAttribution(string developerKey);

    /// <param name="consentWait">So long events are held back while the player is asked whether they may be sent.</param>
    void StartAttribution(string userID, TimeSpan consentWait);
    void Line(string text);
    void Error(Exception error);

    /// <summary>Goes along with every later error.</summary>
    void SetKey(string key, string value);
    void Event(string name, IReadOnlyDictionary<string, string> parameters);
}
