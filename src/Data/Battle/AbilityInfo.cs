namespace Tarvo.Data.Battle.EventInfo;

/// <summary>When an ability can be used again.</summary>
public sealed class AbilityInfo : BaseInfo
{
    public string Code { get; init; } = "";
    public int LeftMsec { get; init; }
}
