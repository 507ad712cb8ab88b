namespace Tarvo.Data.Battle.EventInfo;

/// <summary>An ability's remaining cooldown.</summary>
public sealed class AbilityInfo : BaseInfo
{
    public string Code { get; init; } = "";
    public int LeftMsec { get; init; }

    /// <summary>-1 if the ability doesn't transform, or the server doesn't say.</summary>
    public int CountUntilTransform { get; init; } = -1;
}
