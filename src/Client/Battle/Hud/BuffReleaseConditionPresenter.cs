/*
 * Keeps the boss's release condition up to date and plays an animation when the guard breaks.
 * Initialize subscribes to one unit's buff updates and effect status. A buff update is shown once
 * its hit has landed, and the break animation waits until a special ability's animation is over.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows what it still takes to break the boss's guard.</summary>
public sealed class BuffReleaseConditionPresenter : BasePresenter
{
    const string ABILITY_BREAK_ANIMATION_NAME = "BuffAbilityBreak";

    [Inject]
    readonly CoreModel _coreModel;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    readonly BuffReleaseConditionView _view;
    readonly AnimatorPresenter _animatorPresenter;
    CompositeDisposable? _disposable;

    public BuffReleaseConditionPresenter(BuffReleaseConditionView view)
    {
        _view = view;
        view.Object.Add(this);
        _animatorPresenter = new AnimatorPresenter(view.Animator);
    }

    public void Initialize(BaseUnitModel baseUnitModel)
    {
        _view.Initialize();
        // BossHPPresenter calls this again for another boss. The old subscriptions have to go
        // first, or the previous boss would still change the display.
        _disposable?.Dispose();
        _disposable =
        [
            baseUnitModel
                .OnUpdateBuffInfosActionCodeAddObservable.OnMainThread()
                .Subscribe(added => OnUpdateBuffInfosActionCodeAdd(baseUnitModel, added.Value).Forget()),
            baseUnitModel.BuffEffectStatusObservable.OnMainThread().Subscribe(status => AbilityStatusEffect(status).Forget()),
        ];
    }

    async Task OnUpdateBuffInfosActionCodeAdd(BaseUnitModel unit, (string ActionCode, double Time) update)
    {
        await UnitHPGaugePresenter.WaitHit(_abilityAnimationModel, update.ActionCode, Gone);
        // The buffs are read after the wait, so the view gets their state at the hit. If no active
        // buff has a cancel condition, it gets null.
        _view.UpdateBuffReleaseCondition(unit.GetBuffInfos.FirstOrDefault(static buff => buff is { IsCancelCondition: true, Buff: true }));
        // The entry is removed after it has been shown, not when it arrives.
        unit.RemoveUpdateBuffInfosActionCode(update);
    }

    async Task AbilityStatusEffect(BuffInfo.EFFECT_STATUS effectStatus)
    {
        if (effectStatus != BuffInfo.EFFECT_STATUS.BUFF_REMOVED)
            return;
        await Wait.NextFrame(Gone);
        // Without this wait, the break would play during the special ability's animation. The
        // frame before it gives the status time to change.
        await Wait.While(() => _coreModel.CurrentStatus == CoreModel.STATUS.SPECIAL_ABILITY_ANIMATION, Gone);
        _animatorPresenter.PlayAnimation(ABILITY_BREAK_ANIMATION_NAME);
    }

    protected override void OnDestroyed() => _disposable?.Dispose();
}
