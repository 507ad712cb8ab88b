using System.Text;

namespace Mirel.Engine;

/// <summary>What came back from a server. The status is 0 when there was no answer; headers are found in any case of letters.</summary>
public sealed record HttpOutcome(HttpResult Result, int Status, IReadOnlyDictionary<string, string> Headers, byte[] Body, string Error)
{
    /// <summary>The error text of an exchange that took too long.</summary>
    public const string TimeoutError = "Request timeout";

    public bool IsSuccess => Result == HttpResult.Success;
    public bool IsTimeout => Result == HttpResult.ConnectionError && Error == TimeoutError;
    public string Text => Encoding.UTF8.GetString(Body);

    public string? Header(string name) => Headers.GetValueOrDefault(name);
}
