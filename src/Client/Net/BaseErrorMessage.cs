using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The body of an error response.</summary>
public class BaseErrorMessage : Record
{
    public string Message { get; init; } = "";
}
