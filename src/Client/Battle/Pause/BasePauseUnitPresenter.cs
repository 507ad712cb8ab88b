/*
 * Fills the parts that player and enemy cards share, and opens the list of buffs on a click. A
 * subclass calls Show once with its view and unit; the click then leads through OpenBuffs, which
 * asks ListsOf for the rows.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.Presenter.Battle;

/// <summary>The base of both sides' cards. Shows a unit's state, and opens the list of its buffs.</summary>
public abstract class BasePauseUnitPresenter : BasePresenter
{
    [Inject]
    readonly PauseTabListDetailDialogModel _tabListDetailDialogModel;

    protected void Show(BasePauseUnitView view, BaseUnitModel unit)
    {
        view.SetHP(unit.RealHP, unit.HP);
        view.CreateBuffIcons(unit.GetBuffMasters, unit.GetBuffInfos);
        view.OnClick_InfoButton.Subscribe(_ => OpenBuffs(unit)).AddTo(this);
    }

    void OpenBuffs(BaseUnitModel unit)
    {
        // Set before the dialog opens, because the model looks up the abilities behind the buffs
        // through TargetUnit.
        _tabListDetailDialogModel.TargetUnit = unit;
        ShowDialog(
            new PauseTabListDetailDialogData { ShowTabs = [TAB.Buff], ListData = ListsOf(unit) },
            _tabListDetailDialogModel.DialogPrefab!
        );
    }

    /// <summary>
    /// Buffs are matched to masters by code, not by position, and a buff without a master is left
    /// out.
    /// </summary>
    public static Dictionary<TAB, IReadOnlyList<object>> ListsOf(BaseUnitModel unit)
    {
        var (masters, buffs) = unit.GetMastersAndBuffInfos;
        var lists = new Dictionary<TAB, IReadOnlyList<object>>
        {
            [TAB.Buff] =
            [
                .. from buff in buffs
                let master = masters.FirstOrDefault(master => master?.Code == buff.BuffCode)
                where master is not null
                select new BuffViewData(master, buff),
            ],
        };
        // The leader ability goes before the passive ones; OfType drops it if it is null.
        if (unit is PlayerUnitModel player)
            lists[TAB.Leader] = [.. player.GetPassiveMasters.Prepend(player.GetLeaderAbility).OfType<object>()];
        return lists;
    }
}
