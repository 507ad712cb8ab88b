/*
 * Keeps the total damage in SceneModel up to date for one enemy unit and shows it. Abilities,
 * reflections and ticks each arrive through a subscription; the first two wait for their
 * animation, and then all go through Add. A synchronization takes the model's total instead.
 * Initialize must run before any of this, and can run again for another unit.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Counts the damage to the boss at the moment when the player sees it.</summary>
public sealed class DamageRankingValuePresenter : BasePresenter
{
    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly DamageRankingValueView _damageRankingValueView;
    EnemyUnitModel _enemyUnitModel = null!;
    CompositeDisposable? _disposable;
    CancellationTokenSource? _cancellationTokenSource;

    public DamageRankingValuePresenter(DamageRankingValueView view)
    {
        _damageRankingValueView = view;
        view.Object.Add(this);
    }

    public void Initialize(EnemyUnitModel enemyUnitModel)
    {
        _enemyUnitModel = enemyUnitModel;
        // Don't cancel the old source: damage from the last wave that still waits for its animation counts too.
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(Gone);
        // Without this, the old subscriptions would go on beside the new ones and count a hit
        // twice.
        _disposable?.Dispose();
        _disposable =
        [
            _sceneModel.OnSynchronizedObservable.Skip(1).OnMainThread().Subscribe(OnSynchronized),
            _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(added => OnAction(added.Value).Forget()),
            _abilityAnimationModel
                .OnReflectionAnimationInfoObservable.OnMainThread()
                .Subscribe(added => OnReflection(added.Value).Forget()),
            enemyUnitModel.OnAddHotDotInfosAddObservable.OnMainThread().Subscribe(added => OnTick(added.Value)),
        ];
        _damageRankingValueView.UpdateDamageValue(_sceneModel.CurrentTotalDamage);
    }

    void OnSynchronized(bool synchronized)
    {
        if (!synchronized)
            return;
        // Ends the waits that use the current source, so that their damage isn't added on top of
        // the total just taken from the model.
        Tasks.Renew(ref _cancellationTokenSource, Gone);
        _damageRankingValueView.UpdateDamageValue(_sceneModel.CurrentTotalDamage);
    }

    /// <summary>
    /// Damage is negative in HpValue, so the sum is negated: -300 and -200 with a heal of 50 give
    /// 450. A missing target or another unit gives 0, and more healing than damage gives a negative
    /// result, which the callers drop.
    /// </summary>
    int DamageTo(UnitInfo? target) =>
        target?.BattleIndex == _enemyUnitModel.BattleIndex ? -target.EffectInfos.Sum(static effect => effect.HpValue.Sum()) : 0;

    async Task OnAction(BattleAbilityAnimationInfo record)
    {
        // Worked out before the wait, because _enemyUnitModel may be a different unit by the time
        // the animation gets there.
        var damage = DamageTo(record.ActionInfo.Targets.FirstOrDefault(target => target.BattleIndex == _enemyUnitModel.BattleIndex));
        if (damage <= 0)
            return;
        await Wait.Until(() => record.StartDamageAnimation, _cancellationTokenSource!.Token);
        Add(damage);
    }

    async Task OnReflection((ReflectionInfo Reflection, BattleAbilityAnimationInfo? Ability) pair)
    {
        var damage = DamageTo(pair.Reflection.Target);
        if (damage <= 0)
            return;
        // A reflection without an ability has no animation to wait for and counts at once.
        if (pair.Ability is { } record)
            await Wait.Until(() => record.IsEnd, _cancellationTokenSource!.Token);
        Add(damage);
    }

    void OnTick(HotDotInfo tick)
    {
        // Only a loss of HP counts: a value of -120 adds 120.
        if (!tick.IsSp && tick.Value < 0)
            Add(-tick.Value);
    }

    void Add(int damage)
    {
        _sceneModel.UpdateTotalDamage(_sceneModel.CurrentTotalDamage + damage);
        _damageRankingValueView.UpdateDamageValue(_sceneModel.CurrentTotalDamage);
    }

    protected override void OnDestroyed()
    {
        _cancellationTokenSource?.Cancel();
        _disposable?.Dispose();
    }
}
