using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The body of an answer that tells of an error.</summary>
public class BaseErrorMessage : Record
{
    public string Message { get; init; } = "";
}
