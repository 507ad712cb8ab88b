/*
 * Connects the boss of the current wave to the boss display. It owns three child presenters, for
 * the HP gauge, the damage ranking and the guard's release condition, each built on a view that
 * BossHPView creates. SetUnitData looks up the boss and passes it to all three, so it has to be
 * called again when the wave changes.
 */
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the boss of the wave at the top of the screen, if there is one.</summary>
public sealed class BossHPPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly CoreModel _coreModel;

    [Inject]
    readonly EnemyPartyModel _enemyPartyModel;

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    readonly BossHPView _bossHPView = new();
    readonly UnitHPGaugePresenter _unitHPGaugePresenter;
    readonly DamageRankingValuePresenter _damageRankingValuePresenter;
    readonly BuffReleaseConditionPresenter _buffReleaseConditionPresenter;

    public BossHPPresenter()
    {
        _bossHPView.Object.Add(this);
        _unitHPGaugePresenter = new(_bossHPView.HPGauge);
        _damageRankingValuePresenter = new(_bossHPView.DamageRanking);
        _buffReleaseConditionPresenter = new(_bossHPView.BuffReleaseCondition);
    }

    public void Initialize() => SetUnitData();

    public void SetUnitData()
    {
        // Bosses are stored by wave. If this wave has none, the display is switched off and the
        // children are left as they were.
        var hasBoss = _enemyPartyModel.BossUnits.TryGetValue(_sceneModel.CurrentWave, out var boss);
        Object.Active = hasBoss;
        if (!hasBoss)
            return;
        // The setting exists for all-out battles. Without one, the gauge is initialized with 0 as
        // its maximum.
        var setting = _coreModel.IsAllOutBattle
            ? _allOutBattleMasterModel.GetAllOutBattleSettingMasterByQuestCode(_coreModel.QuestCode)
            : null;
        _unitHPGaugePresenter.Initialize(boss!, isView: true, setting?.MaxHPGauge ?? 0);
        _damageRankingValuePresenter.Initialize(boss!);
        _buffReleaseConditionPresenter.Initialize(boss!);
        // Without a quest master, the HP gauge is shown and not the ranking.
        _bossHPView.Initialize(boss!.Name, _coreModel.QuestMaster?.IsDamageRanking ?? false);
    }
}
