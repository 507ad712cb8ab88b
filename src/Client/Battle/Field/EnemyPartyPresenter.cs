/*
 * Turns the enemies of the current wave into units in the slots it is given, and passes the steps
 * of the battle on to those slots. Initialize must run first, since it collects the slots; until
 * then the list is empty and the group steps complete at once. CreateEnemyUnits fills the slots
 * from the model, and a group step finishes when its slowest slot has. WaitDeadMotion ends a wave
 * and forces down whoever is still there after two seconds.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The enemy's side. Puts each wave on the field, and makes sure that all fallen units have left before the next.</summary>
public sealed class EnemyPartyPresenter : BasePresenter, IEnemyPartyStage
{
    const int EnemySide = 2;
    const double ForceDeadMsec = 2000;

    [Inject]
    readonly EnemyPartyModel _enemyPartyModel;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly AbilityAnimationPresenter _abilityAnimationPresenter = new(AbilityAnimationPresenter.KIND.ALL);
    readonly SceneObject _viewObject;
    List<EnemyUnitPresenter> _enemyUnitPresenters = [];

    public EnemyPartyPresenter(SceneObject units)
    {
        _viewObject = units;
        _abilityAnimationPresenter.Place.At(1490, 500).LocalScale = AbilityAnimationPresenter.SideScale;
        this.Put(_viewObject, _abilityAnimationPresenter);
    }

    public void Initialize()
    {
        _enemyUnitPresenters = _viewObject.GetAllInChildren<EnemyUnitPresenter>();
        CreateEnemyUnits();
        _abilityAnimationPresenter.Units = _enemyUnitPresenters;
        _abilityAnimationPresenter.Initialize(EnemySide, isPlayer: false);
    }

    public void CreateEnemyUnits()
    {
        // A wave without an entry puts nobody on the field rather than failing.
        var enemies = _enemyPartyModel.WaveUnits.GetValueOrDefault(_sceneModel.CurrentWave) ?? [];
        var hasBoss = enemies.Any(static enemy => enemy.IsBoss);
        var formation = new Formation(_playerPartyModel.Units);
        foreach (var enemy in enemies)
            if (SlotFor(enemy) is { } slot)
                slot.Initialize(enemy, formation.Of(enemy, enemies), comesWithBoss: hasBoss);
            else
                Log.Error($"There is no room for the enemy at place {enemy.PositionIndex}.");
        // Units further down are in front.
        foreach (var slot in _viewObject.Children.OrderByDescending(static slot => slot.Place.AnchoredPosition.Y).ToList())
            slot.SetLast();
    }

    /// <summary>
    /// An enemy at place 3 gets the slot numbered 3; one at place 7 finds no match among 0 to 5 and
    /// takes the first free slot. Null means that there is neither.
    /// </summary>
    EnemyUnitPresenter? SlotFor(EnemyUnitModel enemy) =>
        _enemyUnitPresenters.Find(slot => slot.PositionIndex == enemy.PositionIndex)
        ?? _enemyUnitPresenters.Find(static slot => slot.IsFree);

    Task All(Func<EnemyUnitPresenter, Task> step) => Task.WhenAll(_enemyUnitPresenters.ConvertAll(unit => step(unit)));

    public Task ClearUnits() => All(static unit => unit.ClearUnit());

    public Task InAnimation() => All(static unit => unit.InAnimation());

    public Task MotionPlaying() => All(static unit => unit.MotionPlaying());

    public Task AllOutBattleInAnimation() => All(static unit => unit.AllOutBattleInAnimation());

    public void SpecialEnd() => _enemyUnitPresenters.ForEach(static unit => unit.SpecialEnd());

    public void ForceDead() => _enemyUnitPresenters.ForEach(static unit => unit.ForceDead());

    public async Task WaitDeadMotion()
    {
        // Linked to Gone, so the timer also ends with this object.
        using var timer = CancellationTokenSource.CreateLinkedTokenSource(Gone);
        WaitForceDeadTimer(timer.Token).Forget();
        await All(static unit => unit.WaitDeadMotion());
        // Otherwise the timer would still run out and force down units of a wave that began within
        // the two seconds.
        timer.Cancel();
    }

    async Task WaitForceDeadTimer(CancellationToken token)
    {
        await Wait.Delay(ForceDeadMsec, token: token);
        ForceDead();
    }

    /// <summary>The boss of an all-out battle takes all other enemies with it.</summary>
    public async Task AllOutBattleDeadAnimation()
    {
        Task? falling = null;
        // The explosion gets this as a callback and the code below calls it again; ??= keeps the
        // first task, so the deaths start once.
        void Fall() => falling ??= All(static unit => unit.AllOutBattleDeadAnimation());
        if (_enemyPartyModel.BossUnits.Values.FirstOrDefault() is { } boss)
            await _abilityAnimationPresenter.PlayAllOutBattleExplosionAnimation(boss.RepulseEffectName, boss.RepulseSEName, Fall);
        // Starts the fall when there is no boss or the explosion hasn't called back, so that
        // falling is set for the await.
        Fall();
        await falling!;
    }
}
