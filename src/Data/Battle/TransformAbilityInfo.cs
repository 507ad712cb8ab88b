namespace Tarvo.Data.Battle.EventInfo;

/// <summary>An ability transforms into another.</summary>
public sealed class TransformAbilityInfo : BaseInfo
{
    public string BeforeCode { get; init; } = "";
    public string AfterCode { get; init; } = "";
}
