namespace Tarvo.Data.Battle.EventInfo;

/// <summary>When an ability can be used again.</summary>
public sealed class AbilityInfo : BaseInfo
{
    public string Code { get; init; } = "";
    public int LeftMsec { get; init; }

    /// <summary>-1 where the ability does not transform, or the server doesn't say.</summary>
    public int CountUntilTransform { get; init; } = -1;
}
