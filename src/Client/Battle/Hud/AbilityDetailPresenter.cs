using Mirel.Engine;
using R3;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Tells what a unit can do, for as long as the player holds its face.</summary>
public sealed class AbilityDetailPresenter : BasePresenter
{
    [Inject]
    readonly PlayerPartyModel _partyModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly AbilityDetailView _abilityDetailView = new();
    CompositeDisposable? _subscription;

    public AbilityDetailPresenter() => _abilityDetailView.Object.Add(this);

    protected override void OnCreated()
    {
        _partyModel.OnSelectingSpecialAbilityUnitObservable.Subscribe(UpdateAbilityDetail).AddTo(this);
        _abilityDetailView.Panel.Active = false;
    }

    void UpdateAbilityDetail(PlayerUnitModel? unit)
    {
        _subscription?.Dispose();
        _subscription = null;
        _abilityDetailView.Panel.Active = unit is not null;
        if (unit is null)
            return;
        _subscription =
        [
            // An ability that becomes another is told anew.
            unit.OnTransformAbilitiesObservable.Subscribe(_ => _abilityDetailView.Initialize(unit.BattlePlayerUnitDTO, unit.FaceName)),
            _sceneModel.CurrentRemainingMilliSecObservable.OnMainThread().Subscribe(_ => _abilityDetailView.UpdateAbilityIconInfo()),
        ];
    }

    protected override void OnDestroyed() => _subscription?.Dispose();
}
