namespace Tarvo.Data.Battle.EventInfo;

/// <summary>What the battle server tells with a message. One message's records travel in one list.</summary>
public abstract class BaseInfo : Record;

/// <summary>The player's part of a message.</summary>
public sealed class PlayerInfo : BaseInfo
{
    public float SpecialPoint { get; init; }
    public double InfoUnixTime { get; init; }
    public IReadOnlyList<int> SpecialActiveAbilityUnitIndexes { get; init; } = [];
    public IReadOnlyList<int> SpecialActiveAbilityWaitUnitIndexes { get; init; } = [];

    /// <summary>-1 where the message does not tell.</summary>
    public int SpecialRepickCount { get; init; } = -1;
}

/// <summary>The whole state of the battle.</summary>
public sealed class SyncAllInfo : BaseInfo
{
    public IReadOnlyList<UnitInfo> Units { get; init; } = [];
    public IReadOnlyList<string> LinkPassiveAbilities { get; init; } = [];
    public int Wave { get; init; }
    public bool IsPaused { get; init; }
    public int BattlePauseType { get; init; }
    public int BattleState { get; init; }
    public int TotalDamage { get; init; }
    public bool IsUseQuestBuff { get; init; }
}
