using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;

namespace Tarvo.Presenter.Battle;

// What happens to a unit besides its actions: forms, poison, death, revival and movement.
public abstract partial class BaseUnitPresenter
{
    /// <summary>Seconds of game time after which a dead unit falls, even if the fatal hit was never shown.</summary>
    const double ForceDeadSeconds = 10;

    void OnAddStartBuffInfo(BuffInfo buff)
    {
        var form = (UnitEnum.VARIATION)buff.Kind;
        if (
            _unitView.HasFormChangeSD
            && BuffEnum.TransFormBuffKinds.Contains((BuffEnum.KIND)buff.Kind)
            && !(_unitView.IsFormChangeEnhanced && _unitView.CurrentFormVariation == form)
            && _abilityAnimationModel.GetActiveAbilityMaster(buff.AbilityCode) is { } ability
        )
        {
            _isActivatingTransform = ability.Special;
            ActivateTransformFlag(form).Forget();
        }
        if (buff.Kind == (int)BuffEnum.KIND.Poison && !_isPoison)
            PlayPoison().Forget();
    }

    /// <summary>Changes the unit's form. If a special ability causes the change, waits until that has been played.</summary>
    async Task ActivateTransformFlag(UnitEnum.VARIATION nextForm)
    {
        await Wait.While(() => _isActivatingTransform, Gone);
        if (_baseUnitModel is null || (_unitView.IsFormChangeEnhanced && _unitView.CurrentFormVariation == nextForm))
            return;
        ChangeForm(true, nextForm);
    }

    /// <summary>Called when an action removes a buff, which ends when the action hits.</summary>
    async Task OnUpdateBuffInfosActionCode(string actionCode)
    {
        if (!_unitView.IsFormChangeEnhanced)
            return;
        await UnitHPGaugePresenter.WaitHit(_abilityAnimationModel, actionCode, Gone);
        if (_unitView.IsFormChangeEnhanced)
            ReleasedBuffCheckForTransformFlag();
    }

    /// <summary>Returns the unit to its original form if the buff for the current one has ended.</summary>
    void ReleasedBuffCheckForTransformFlag()
    {
        if (_baseUnitModel?.GetBuffMasters.Any(buff => buff?.Kind == (int)_unitView.CurrentFormVariation) == false)
            ChangeForm(false, UnitEnum.VARIATION.ORIGINAL);
    }

    void ChangeForm(bool isChanged, UnitEnum.VARIATION form)
    {
        var motion = GetNormalMotionName(_unitView.CurrentAnimName);
        _unitView.SetIsTransformed(isChanged, form);
        _baseUnitModel!.UpdateFormChangeVariation(form);
        _unitView.StartFormChange();
        if (IsLoopMotion(motion))
            _unitView.PlayMotion(GetMotionName(motion), isLoop: true, isAfterWait: true);
    }

    async Task PlayPoison()
    {
        if (_baseUnitModel is not { } unit || !_unitView.IsActive)
            return;
        _isPoison = true;
        _unitView.StartPoison();
        // The buff may be reported a moment before the unit's list of buffs contains it.
        await Wait.NextFrame(Gone);
        await Wait.While(() => unit == _baseUnitModel && unit.GetBuffInfos.Any(buff => buff.Kind == (int)BuffEnum.KIND.Poison), Gone);
        if (unit != _baseUnitModel)
            return;
        _isPoison = false;
        _unitView.DestroyPoison();
    }

    void PlayReductions(UnitInfo? target)
    {
        foreach (var effect in target?.EffectInfos ?? [])
            PlayReduction(effect.MitigationRatio);
    }

    void PlayReduction(int reductionValue)
    {
        if (_baseUnitModel is not null && _unitView.IsActive)
            _unitView.StartReduction(reductionValue);
    }

    void OnAddHotDotInfosAdd(HotDotInfo info) => ShowAtOnce(info.IsSp ? 0 : info.Value, info.EffectType, info.Actor);

    void OnAddHpConsumptionInfosAdd(HpConsumptionInfo info) => ShowAtOnce(info.Value, 0, info.Actor);

    // --- death and revival

    protected void CancelDeadTimer()
    {
        _deadTimerCancellationTokenSource?.Cancel();
        _deadTimerCancellationTokenSource = null;
    }

    void OnIsAlive(bool isAlive)
    {
        var timer = Tasks.Renew(ref _deadTimerCancellationTokenSource, Gone);
        if (!isAlive)
        {
            WaitForceDeadTimer(timer.Token).Forget();
            return;
        }
        var wasGone = !_unitView.IsActive;
        _unitView.SetActive(true);
        // Drop the unit onto the field, like any unit that joins it.
        if (wasGone)
            _ = _unitView.Fall();
        _isReviveDuringMotion |= _motionPlaying;
        _isSyncDead = false;
    }

    /// <summary>Lets a dead unit fall, even if its fatal hit is never shown.</summary>
    async Task WaitForceDeadTimer(CancellationToken token)
    {
        var (unit, left) = (_baseUnitModel, ForceDeadSeconds);
        await Wait.Until(() => _isSyncDead || (left -= Time.Delta) <= 0, token);
        _isSyncDead = false;
        if (unit == _baseUnitModel)
            unit?.SetForcePlayDeadMotion(true);
    }

    void OnSynchronizedObservable(bool synchronized) => _isSyncDead = synchronized && _baseUnitModel is { IsAlive: false };

    void ForcePlayDeadMotion(bool play)
    {
        if (!play || _baseUnitModel is not { } unit)
            return;
        CancelDeadTimer();
        // Reset the request in any case, so that the next one is noticed.
        unit.SetForcePlayDeadMotion(false);
        // A player's unit may have been revived since. Enemies leave with their wave, whatever their HP.
        if (unit is PlayerUnitModel { IsAlive: true })
            return;
        _unitHPGaugePresenter?.ForceDead();
        if (FallsOtherwise("dead") || !_unitView.IsActive || !_isLoaded)
            return;
        (_motionPlaying, _isReviveDuringMotion) = (true, false);
        _unitView.PlayMotion(GetMotionName("dead"), isLoop: false, isAfterWait: true, () =>
        {
            _motionPlaying = false;
            if (unit.IsAlive && _isReviveDuringMotion)
                return;
            _unitView.SetActive(false);
        });
    }

    /// <summary>Lets a unit fall that died while acting, once its action is over.</summary>
    async Task PlayAfterDeadMotion(BattleAbilityAnimationInfo record)
    {
        if (record.ActiveAbilityMaster is { Special: true })
            await Wait.Until(IsSpecialOver, Gone);
        await FallNextFrame();
    }

    async Task FallNextFrame()
    {
        await Wait.NextFrame(Gone);
        if (GetNormalMotionName(_unitView.CurrentAnimName) == "dead")
            return;
        _unitView.PlayMotion(GetMotionName("dead"), isLoop: false, isAfterWait: true, () =>
        {
            _motionPlaying = false;
            if (_baseUnitModel is not { IsAlive: true } && !_isReviveDuringMotion)
                HideDead();
        });
    }

    // --- movement

    protected async Task PlayMoveAnimation(string motionName)
    {
        StartMoveAnimation(motionName);
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
        _unitView.PlayMotion(GetMotionName("wait"), isLoop: true, isAfterWait: false);
        _motionPlaying = false;
    }

    /// <summary>Doesn't wait for the end of the movement, since the result follows.</summary>
    protected void PlayResultMoveAnimation(string motionName) => StartMoveAnimation(motionName);

    void StartMoveAnimation(string motionName)
    {
        _motionPlaying = true;
        _animatorPresenter.PlayAnimation(motionName);
        _unitView.PlayMotion(GetMotionName("move"), isLoop: true, isAfterWait: false);
    }

    protected override void OnDestroyed()
    {
        _battleUnitPresenterDisposable?.Dispose();
        CancelDeadTimer();
    }
}
