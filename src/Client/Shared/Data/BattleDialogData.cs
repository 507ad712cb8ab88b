using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>How often a quest is fought in a row.</summary>
public sealed class AutoBattleConfigDialogData : DialogData
{
    public required QuestDTO Quest { get; set; }
    public int TryLimitNum { get; set; }
}

/// <summary>What each unit dealt, took and healed.</summary>
public sealed class BattleResultDamageDetailDialogData : DialogData
{
    public enum Tab
    {
        GiveDamage = 0,
        TakeDamage = 1,
        Heal = 2,
    }

    public required BattleFinishDTO.BattleReportDTO BattleReport { get; set; }
}

/// <summary>The end of a battle.</summary>
public sealed class BattleResultDialogData : DialogData
{
    public string QuestCode { get; set; } = "";
    public required BattleFinishDTO BattleFinish { get; set; }
    public Action? PlayUnitMoveAnimation { get; set; }
}

/// <summary>What the battle brought. There is at least one result.</summary>
public sealed class BattleResultRewardItemDialogData : DialogData
{
    public required BattleFinishDTO.BattleUpdatePlayerDTOs ResponseData { get; set; }
    public QuestResultDTO QuestResult => ResponseData.QuestResults[0];
    public IReadOnlyList<RewardItem2DTO> ExchangeResults => ResponseData.PerkPointExchangeResult;
}

/// <summary>The player's records before a battle, to show what it changed.</summary>
public sealed class RewardItemDialogData : DialogData
{
    public IReadOnlyList<UnitDTO> OldUnits { get; set; } = [];
    public IReadOnlyList<SealDTO> OldSeals { get; set; } = [];
    public PlayerDTO? OldPlayer { get; set; }
    public string QuestCode { get; set; } = "";
}

/// <summary>The enemies of a quest and how many of each.</summary>
public sealed class EnemyInfoDialogData(
    IReadOnlyList<EnemyUnitMaster> enemyUnitMasters,
    IReadOnlyDictionary<string, int> enemyUnitCounts,
    IEnumerable<string> eventEnemyUnitCodes
) : DialogData
{
    public IReadOnlyList<EnemyUnitMaster> EnemyUnitMasters { get; } = enemyUnitMasters;
    public IReadOnlyDictionary<string, int> EnemyUnitCounts { get; } = enemyUnitCounts;
    public IEnumerable<string> EventEnemyUnitCodes { get; } = eventEnemyUnitCodes;
}

/// <summary>Details of a unit while the battle pauses, in tabs; the first tab is open.</summary>
public sealed class PauseTabListDetailDialogData : DialogData
{
    public enum TAB
    {
        None = 0,
        Buff = 1,
        Leader = 2,
        Ability = 3,
        SpecialAbility = 4,
        Passive = 5,
    }

    public IReadOnlyList<TAB> ShowTabs { get; set; } = [];
    public IReadOnlyDictionary<TAB, IReadOnlyList<object>> ListData { get; set; } = new Dictionary<TAB, IReadOnlyList<object>>();

    /// <summary>One line of the tab of buffs.</summary>
    public sealed class PauseTabListDetailData
    {
        public required BuffViewData ViewData { get; set; }
        public int Remain { get; set; }
        public ActiveAbilityEffectMaster.KIND CancelConditionKind { get; set; }
    }
}
