namespace Tarvo.Data.Battle.EventInfo;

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

    /// <summary>Whether an enemy has announced an attack that is still to come. Null if the server doesn't say.</summary>
    public bool? IsInStance { get; init; }
}
