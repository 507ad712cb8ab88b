namespace Tarvo.Data.Battle.EventInfo;

/// <summary>The player's state in a message.</summary>
public sealed class PlayerInfo : BaseInfo
{
    public float SpecialPoint { get; init; }
    public double InfoUnixTime { get; init; }
    public IReadOnlyList<int> SpecialActiveAbilityUnitIndexes { get; init; } = [];
    public IReadOnlyList<int> SpecialActiveAbilityWaitUnitIndexes { get; init; } = [];

    /// <summary>-1 if the message doesn't say.</summary>
    public int SpecialRepickCount { get; init; } = -1;
}
