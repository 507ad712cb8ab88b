using System.Text;

namespace Mirel.Engine;

/// <summary>The outcome of an exchange. The status is 0 if there was no response. Header names ignore case.</summary>
public sealed record HttpOutcome(HttpResult Result, int Status, IReadOnlyDictionary<string, string> Headers, byte[] Body, string Error)
{
    /// <summary>The error text after a timeout.</summary>
    public const string TimeoutError = "Request timeout";

    public bool IsSuccess => Result == HttpResult.Success;
    public bool IsTimeout => Result == HttpResult.ConnectionError && Error == TimeoutError;
    public string Text => Encoding.UTF8.GetString(Body);

    public string? Header(string name) => Headers.GetValueOrDefault(name);
}
