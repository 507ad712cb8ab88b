/*
 * Follows the party's selected unit and fills or hides the detail panel accordingly. Each
 * selection clears the old content, draws the new unit, and then listens to that unit's ability
 * changes until the next selection or the end of this presenter.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows a unit's abilities while the player holds its face.</summary>
public sealed class AbilityDetailPresenter : BasePresenter
{
    [Inject]
    readonly PlayerPartyModel _partyModel;

    readonly AbilityDetailView _abilityDetailView = new();
    IDisposable? _subscription;

    public AbilityDetailPresenter() => _abilityDetailView.Object.Add(this);

    protected override void OnCreated()
    {
        _partyModel.OnSelectingSpecialAbilityUnitObservable.Subscribe(UpdateAbilityDetail).AddTo(this);
        _abilityDetailView.Panel.Active = false;
    }

    /// <summary>
    /// Null means that no unit is held, and leaves the panel empty and hidden. Only the panel is
    /// switched; the object that carries this presenter stays active.
    /// </summary>
    void UpdateAbilityDetail(PlayerUnitModel? unit)
    {
        // Ends the previous unit's subscription first, or its changes would still be applied to
        // the new unit's icons.
        _subscription?.Dispose();
        _subscription = null;
        _abilityDetailView.DestroyAllAbility();
        _abilityDetailView.Panel.Active = unit is not null;
        if (unit is null)
            return;
        _abilityDetailView.Initialize(unit.BattlePlayerUnitDTO, unit.FaceName);
        // The unit's lists already include the last change.
        _subscription = unit
            .OnTransformAbilitiesObservable.Skip(1)
            .OnMainThread()
            .Subscribe(change => _abilityDetailView.UpdateAbilities(unit.BattlePlayerUnitDTO, change.Before, change.After));
    }

    /// <summary>
    /// The subscription changes with each unit, so it is kept in a field instead of being tied to
    /// this object by AddTo.
    /// </summary>
    protected override void OnDestroyed() => _subscription?.Dispose();
}
