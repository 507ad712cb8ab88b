/*
 * Shows one enemy at a time in a slot that is reused from wave to wave. Initialize takes the
 * model, resets the inherited state and starts loading the figure; AssetLoaded then connects the
 * gauge and the ability effects, and lets the unit fall in unless it enters later. The entry and
 * death steps return at once for an empty slot, and ClearUnit drops the model, which frees the
 * slot for the next wave.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>A slot on the enemy's side. Each wave puts another unit there, or none.</summary>
public sealed class EnemyUnitPresenter(int positionIndex) : BaseUnitPresenter(new UnitView { FacesLeft = true }, FighterPaths.OfEnemy())
{
    /// <summary>Whether the unit comes in from the side. Others are dropped where they fight.</summary>
    bool _entersLater;

    public int PositionIndex { get; } = positionIndex;
    public bool IsFree => _baseUnitModel is null;

    /// <param name="comesWithBoss">Whether the wave has a boss, with which all its units enter.</param>
    internal void Initialize(EnemyUnitModel enemy, Formation.Stand stand, bool comesWithBoss)
    {
        _baseUnitModel = enemy;
        // Left over from the slot's last unit, _isLoaded would let InAnimation start before the
        // new figure is there.
        _motionPlaying = _isPoison = _isLoaded = false;
        SetDisposable();
        TakeStand(stand);
        // Has to be set before CreateUnitSD, since AssetLoaded reads it to decide whether the unit
        // falls in.
        _entersLater = comesWithBoss || IsAllOutBattle;
        if (IsAllOutBattle)
            _animatorPresenter.PlayAnimation(FighterPaths.OffScreen);
        else if (comesWithBoss)
            BossStartWait();

        CreateUnitSD(enemy.BattleSDName, IsAllOutBattle ? "off_screen_wait" : "", null);
    }

    void BossStartWait() => _animatorPresenter.PlayAnimation(FighterPaths.StartWait);

    public async Task ClearUnit()
    {
        _battleUnitPresenterDisposable?.Dispose();
        (_battleUnitPresenterDisposable, _baseUnitModel, _unitHPGaugePresenter, _abilityAnimationPresenter) = (null, null, null, null);
        // The model is already gone here, so IsThere is false and waits on it can end while the
        // view is still clearing.
        await _unitView.ClearUnit();
    }

    protected override void AssetLoaded(bool assetLoaded)
    {
        base.AssetLoaded(assetLoaded);
        // The slot may have been cleared while the figure was loading.
        if (!assetLoaded || _baseUnitModel is not EnemyUnitModel enemy)
            return;
        _abilityAnimationPresenter = Find<AbilityAnimationPresenter>();
        _abilityAnimationPresenter?.Initialize(enemy.BattleIndex, isPlayer: false, _audioMixerGroup);
        _unitHPGaugePresenter = Find<UnitHPGaugePresenter>();
        _unitHPGaugePresenter?.Initialize(enemy, isView: !enemy.IsBoss, 0);
        if (!_entersLater)
            _ = _unitView.Fall();
    }

    bool IsThere => _baseUnitModel is not null && _unitView.IsActive;

    public async Task InAnimation()
    {
        if (!IsThere)
            return;
        await Wait.Until(() => _isLoaded, Gone);
        await PlayMoveAnimation(FighterPaths.MoveIn);
    }

    /// <summary>Completes when the unit has left the field.</summary>
    public async Task WaitDeadMotion()
    {
        if (IsThere)
            await Wait.While(() => IsThere, Gone);
    }

    public void ForceDead()
    {
        // Past this check the model can't be null, which the ! below relies on.
        if (!IsThere)
            return;
        // The boss of an all-out battle has its own death animation.
        if (IsAllOutBattle)
            AllOutBattleDeadAnimation().Forget();
        else
            _baseUnitModel!.SetForcePlayDeadMotion(true);
    }

    public async Task AllOutBattleInAnimation()
    {
        if (!IsThere)
            return;
        await Wait.Until(() => _isLoaded, Gone);
        _animatorPresenter.PlayAnimation(FighterPaths.Charge);
        await Play("move", static () => { });
    }

    public async Task AllOutBattleDeadAnimation()
    {
        if (IsThere)
            await Play("dead", HideDead);
    }

    async Task Play(string motion, Action ended)
    {
        var isOver = false;
        _unitView.PlayMotion(motion, isLoop: false, isAfterWait: true, ended, () => isOver = true);
        // If the unit goes before its motion ends, the callback may not come, so its absence ends
        // the wait too.
        await Wait.Until(() => isOver || !IsThere, Gone);
    }
}
