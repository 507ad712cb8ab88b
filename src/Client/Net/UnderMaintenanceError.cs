using System.Globalization;
using System.Text.Json.Serialization;

namespace Tarvo.Model;

/// <summary>Why the server is closed, and for how long.</summary>
public sealed class UnderMaintenanceError : BaseErrorMessage
{
    [JsonPropertyName("start_at")]
    public string StartAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    /// <summary>The server's clock time, as text to display; null if the server doesn't send it.</summary>
    [JsonIgnore]
    public string? StartAt => StartAtText.ToOptionalDateTime()?.ToString(CultureInfo.CurrentCulture);

    /// <inheritdoc cref="StartAt"/>
    [JsonIgnore]
    public string? EndAt => EndAtText.ToOptionalDateTime()?.ToString(CultureInfo.CurrentCulture);
}
