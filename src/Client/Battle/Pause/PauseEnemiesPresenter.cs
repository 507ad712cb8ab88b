/*
 * Fills the enemy page once, when the presenter starts: it looks up the units of the current wave
 * and makes a card for each.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the enemies of this wave, including the fallen ones.</summary>
public sealed class PauseEnemiesPresenter : BasePresenter
{
    [Inject]
    readonly EnemyPartyModel _enemyPartyModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly PauseEnemiesView _pauseEnemiesView = new();

    public PauseEnemiesPresenter() => _pauseEnemiesView.Object.Add(this);

    protected override void OnStarted() => CreateUnit();

    void CreateUnit()
    {
        // A wave without an entry gives an empty page instead of an exception.
        foreach (var enemy in _enemyPartyModel.WaveUnits.GetValueOrDefault(_sceneModel.CurrentWave) ?? [])
            _pauseEnemiesView.CreateUnit().Initialize(enemy);
    }
}
