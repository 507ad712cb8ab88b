using Mirel.MVRP.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

/// <summary>The details of one unit while the battle pauses.</summary>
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

    /// <summary>Observers hear it even when the tab is open already.</summary>
    public void ChangeTabForceNotify(PauseTabListDetailDialogData.TAB tab) => _selectTab.OnNext(tab);

    /// <summary>What acts on the unit, by the buffs that it has.</summary>
    public IReadOnlyList<ActiveAbilityEffectMaster> GetActiveAbilityEffect() =>
        [
            .. (TargetUnit?.GetBuffInfos ?? []).SelectMany(buff =>
                _activeAbilityMasterModel.GetActiveAbilityEffectMasters(buff.CasterAbilityCode)
            ),
        ];

    /// <summary>The same by ability; nothing when nothing acts on the unit.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<ActiveAbilityEffectMaster>>? GetActiveAbilityEffectMasterDictionary()
    {
        var groups = new OrderedDictionary<string, IReadOnlyList<ActiveAbilityEffectMaster>>();
        foreach (var group in GetActiveAbilityEffect().GroupBy(effect => effect.ActiveAbilityCode))
            groups[group.Key] = [.. group];
        return groups.Count > 0 ? groups : null;
    }
}
