/*
 * Keeps the selected tab in a reactive property: the presenter writes it when a toggle turns on,
 * and draws the bars anew when the property notifies it of a change.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

/// <summary>The tab in which the report of damage and healing is open.</summary>
public sealed class BattleResultDamageDetailDialogModel : DialogModel
{
    readonly ReactiveProperty<BattleResultDamageDetailDialogData.Tab> _selectTab = new(default);

    public override ObjectTemplate? DialogPrefab { get; set; } = BattleResultDamageDetailDialogPresenter.Template;

    public BattleResultDamageDetailDialogData.Tab SelectTab
    {
        get => _selectTab.Value;
        set => _selectTab.Value = value;
    }
    public Observable<BattleResultDamageDetailDialogData.Tab> OnChangedSelectTab => _selectTab;
}
