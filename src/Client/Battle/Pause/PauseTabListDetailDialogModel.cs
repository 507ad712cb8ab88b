using Mirel.MVRP.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

/// <summary>The details of a unit while the battle is paused.</summary>
public sealed class PauseTabListDetailDialogModel : DialogModel
{
    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    readonly ReactiveProperty<PauseTabListDetailDialogData.TAB> _selectTab = new(default);

    public override ObjectTemplate? DialogPrefab { get; set; } = PauseTabListDetailDialogPresenter.Template;

    public PauseTabListDetailDialogData.TAB SelectTab
    {
        get => _selectTab.Value;
        set => _selectTab.Value = value;
    }
    public Observable<PauseTabListDetailDialogData.TAB> OnChangedSelectTab => _selectTab;

    /// <summary>The unit that the dialog is about. The caller sets it before opening.</summary>
    public BaseUnitModel? TargetUnit { get; set; }

    /// <summary>Notifies observers even if the tab is already open.</summary>
    public void ChangeTabForceNotify(PauseTabListDetailDialogData.TAB tab) => _selectTab.OnNext(tab);

    /// <summary>Returns the effects of the abilities that gave the unit its buffs.</summary>
    public IReadOnlyList<ActiveAbilityEffectMaster> GetActiveAbilityEffect() =>
        [
            .. (TargetUnit?.GetBuffInfos ?? []).SelectMany(buff =>
                _activeAbilityMasterModel.GetActiveAbilityEffectMasters(buff.CasterAbilityCode)
            ),
        ];

    /// <summary>Returns the same effects by ability; null if there are none.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<ActiveAbilityEffectMaster>>? GetActiveAbilityEffectMasterDictionary()
    {
        var groups = new OrderedDictionary<string, IReadOnlyList<ActiveAbilityEffectMaster>>();
        foreach (var group in GetActiveAbilityEffect().GroupBy(effect => effect.ActiveAbilityCode))
            groups[group.Key] = [.. group];
        return groups.Count > 0 ? groups : null;
    }
}
