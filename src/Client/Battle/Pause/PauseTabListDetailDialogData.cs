using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Details of a unit while the battle is paused, in tabs. The first tab is open.</summary>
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

    /// <summary>A row in the tab of buffs.</summary>
    public sealed class PauseTabListDetailData
    {
        public required BuffViewData ViewData { get; set; }
        public int Remain { get; set; }
        public ActiveAbilityEffectMaster.KIND CancelConditionKind { get; set; }
    }
}
