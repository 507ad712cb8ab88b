using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The body of an answer that tells of an error.</summary>
public class BaseErrorMessage : Record
{
    public string Message { get; init; } = "";
}

public sealed class UnderMaintenanceError : BaseErrorMessage
{
    [JsonPropertyName("start_at")]
    public string StartAt { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAt { get; init; } = "";
}
