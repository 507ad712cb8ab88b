/*
 * Describes a link shown with a gacha: its destination as a type and a code, and its period. The
 * dates arrive as text and are parsed again on each read.
 */
namespace Tarvo.Data.Master;

/// <summary>A link shown with a gacha.</summary>
public sealed class GachaTransitionMaster : Record
{
    public string Code { get; init; } = "";
    public string GachaCode { get; init; } = "";
    public TransitionEnum.TYPE TransitionType { get; init; }
    public string TransitionCode { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    /// <summary>
    /// An empty text gives the earliest date, so such a link has no lower bound.
    /// </summary>
    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    /// <summary>The latest date if there is none.</summary>
    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MaxValue);
}
