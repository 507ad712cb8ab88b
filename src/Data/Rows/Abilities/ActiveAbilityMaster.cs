namespace Tarvo.Data.Master;

/// <summary>An ability at one level.</summary>
public sealed class ActiveAbilityMaster : Record
{
    public enum Kind
    {
        Normal = 0,
        Unique = 1,
        Special = 99,
    }

    public string Code { get; init; } = "";
    public string Name { get; init; } = "";

    /// <summary>The code that all levels of the ability share.</summary>
    public string GroupCode { get; init; } = "";

    public int Level { get; init; }
    public int MP { get; init; }
    public int TargetType { get; init; }

    /// <summary>Seconds until the ability can be used again.</summary>
    public int RecastSec { get; init; }

    public string StanceName { get; init; } = "";
    public int SpecialPoint { get; init; }
    public int ReduceSpecialPoint { get; init; }

    [JsonPropertyName("required_buff_codes")]
    public string RequiredBuffCodesText { get; init; } = "";

    public int RequiredBuffAmount { get; init; }

    [JsonPropertyName("kind")]
    public int AbilityKind { get; init; }

    public string IconName { get; init; } = "";
    public string SpecialCutinName { get; init; } = "";
    public string SE { get; init; } = "";
    public string Description { get; init; } = "";
    public string MotionName { get; init; } = "";

    /// <summary>Has one empty code if no buff is required.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> RequiredBuffCodes => RequiredBuffCodesText.Split(',');

    public bool HaveTerms => RequiredBuffAmount > 0;

    public bool Special => AbilityKind == (int)Kind.Special;
}
