/*
 * Passes the boss's HP to the gauge, either as it stands in the current battle or, through
 * SetMaxHPGauge, as a full gauge of a given HP. Both ways end in Show, which adds the HP per bar.
 */
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Shows the boss's HP outside the battle.</summary>
public sealed class BossHPGaugePresenter : BasePresenter
{
    [Inject]
    readonly AllOutBattleModels _models;

    readonly BossHPGaugeView _view = new();

    public BossHPGaugePresenter() => _view.Object.Add(this);

    /// <summary>Shows the HP that the parties used so far have left.</summary>
    public void Initialize(EnemyUnitMaster? enemyUnitMaster) =>
        Show(
            enemyUnitMaster,
            _models.SceneModel.CurrentAllOutBattle?.CurrentEnemyHP ?? 0,
            _models.SceneModel.CurrentAllOutBattle?.MaxEnemyHP ?? 0
        );

    public void SetMaxHPGauge(EnemyUnitMaster? enemyUnitMaster, long enemyHP) => Show(enemyUnitMaster, enemyHP, enemyHP);

    /// <summary>
    /// Without a battle setting the HP per bar is 0, which the view takes as a single bar.
    /// </summary>
    void Show(EnemyUnitMaster? enemy, long current, long max) =>
        _view.Initialize(enemy, current, max, _models.SceneModel.CurrentAllOutBattleSettingMaster?.MaxHPGauge ?? 0);
}
