using Mirel.MVRP.Model;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

/// <summary>What each unit dealt, took and healed.</summary>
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
