using Tarvo.Data.Container;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows a unit's HP. It follows what the screen has played, not what the server has reported.</summary>
public sealed class UnitHPGaugePresenter : BasePresenter
{
    [Inject]
    readonly UnitShareAssets _unitShareAsset;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly UnitHPGaugeView _unitHPGaugeView;
    BaseUnitModel? _baseUnitModel;
    CompositeDisposable? _battleUnitHPGaugeDisposable;
    bool _isView;

    public UnitHPGaugePresenter(UnitHPGaugeView view)
    {
        _unitHPGaugeView = view;
        view.Object.Add(this);
    }

    /// <summary>Whether the gauge is ever shown.</summary>
    public bool IsView => _isView;

    /// <inheritdoc cref="UnitHPGaugeView.ShowsBuffs"/>
    public bool ShowsBuffs
    {
        set => _unitHPGaugeView.ShowsBuffs = value;
    }

    /// <param name="isView">Whether the gauge is ever shown.</param>
    /// <param name="valuePerOneGauge">HP per bar; 0 for a single bar.</param>
    public void Initialize(BaseUnitModel baseUnitModel, bool isView, int valuePerOneGauge)
    {
        (_baseUnitModel, _isView) = (baseUnitModel, isView);
        _unitHPGaugeView.SetActive(isView);
        _battleUnitHPGaugeDisposable?.Dispose();
        _battleUnitHPGaugeDisposable = null;
        if (!isView)
            return;
        var element = baseUnitModel switch
        {
            PlayerUnitModel player => player.Element,
            EnemyUnitModel enemy => enemy.Element,
            _ => UnitEnum.ELEMENT.None,
        };
        _unitHPGaugeView.Initialize(
            baseUnitModel.DisplayMaxHP,
            baseUnitModel.DisplayHP,
            _unitShareAsset.GetAttributeIcon(element),
            valuePerOneGauge,
            isEnemy: baseUnitModel is EnemyUnitModel
        );
        // The boss's bar and the faces are reused for other units.
        ForceUpdateBuffIcon();
        _battleUnitHPGaugeDisposable =
        [
            _sceneModel.OnSynchronizedObservable.Skip(1).OnMainThread().Where(static isDone => isDone).Subscribe(_ => Synchronize()),
            baseUnitModel
                .OnDisplayHPObservable.Skip(1)
                .OnMainThread()
                .Subscribe(hp => _unitHPGaugeView.UpdateHP(hp, baseUnitModel.DisplayMaxHP)),
            baseUnitModel
                .OnUpdateBuffInfosActionCodeAddObservable.OnMainThread()
                .Subscribe(added => OnUpdateBuffs(baseUnitModel, added.Value).Forget()),
        ];
    }

    void Synchronize()
    {
        _baseUnitModel!.ForceUpdateDisplayHP();
        _unitHPGaugeView.ForceUpdateHPGauge(_baseUnitModel.RealHP, _baseUnitModel.HP);
    }

    /// <summary>Shows a change of buffs when the ability that caused it hits.</summary>
    async Task OnUpdateBuffs(BaseUnitModel unit, (string ActionCode, double Time) update)
    {
        await WaitHit(_abilityAnimationModel, update.ActionCode, Gone);
        if (unit != _baseUnitModel)
            return;
        ForceUpdateBuffIcon();
        unit.UpdateDisplayMaxHP(update.ActionCode);
        unit.RemoveUpdateBuffInfosActionCode(update);
    }

    /// <summary>Completes when the action with this code hits. One that is no longer being played counts as a hit.</summary>
    internal static async Task WaitHit(AbilityAnimationModel abilities, string actionCode, CancellationToken token)
    {
        const int patience = 3;
        if (actionCode.Length == 0)
            return;
        BattleAbilityAnimationInfo? record = null;
        for (var frame = 0; record is null && frame < patience; frame++)
        {
            record = abilities.AbilityAnimationInfo.FirstOrDefault(r => r.ActionInfo.AbilityCode == actionCode);
            await Wait.NextFrame(token);
        }
        if (record is not null)
            await Wait.Until(() => record.StartDamageAnimation || record.IsEnd, token);
    }

    public void ForceUpdateBuffIcon()
    {
        if (_baseUnitModel is { } unit && _isView)
            _unitHPGaugeView.UpdateBuff(unit.GetBuffMasters, unit.GetBuffInfos);
    }

    public void ForceDead()
    {
        if (_isView)
            _unitHPGaugeView.ForceUpdateHPGauge(0, _baseUnitModel?.HP ?? 1);
    }

    public void SetActive(bool isActive) => _unitHPGaugeView.SetActive(isActive && _isView);

    protected override void OnDestroyed() => _battleUnitHPGaugeDisposable?.Dispose();
}
