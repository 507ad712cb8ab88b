using Tarvo.Model;
using Tarvo.Model.BattlePass;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The experience that the player has gained in a battle pass this week, out of the weekly limit.</summary>
public sealed class WeeklyExpPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly BattlePassMasterModel _masterModel;

    readonly WeeklyExplView _view = new();
    readonly BattlePassModel.TRIGGER_KIND _kind;
    string _battlePassCode = "";
    int _currentBattlePassExp;

    /// <param name="kind">The trigger that starts the gauge's animation.</param>
    public WeeklyExpPresenter(BattlePassModel.TRIGGER_KIND kind)
    {
        _kind = kind;
        _view.Object.Add(this);
    }

    int WeeklyExp => _battlePassModel.GetBattlePass(_battlePassCode)?.WeeklyExp ?? 0;

    public void Initialize(string battlePassCode)
    {
        _battlePassCode = battlePassCode;
        _view.InitializeWeeklyExpGauge(
            _currentBattlePassExp = WeeklyExp,
            _masterModel.GetBattlePassMaster(battlePassCode)?.WeeklyExpLimit ?? 0
        );
        _battlePassModel.LevelUpTriggerObservable.Skip(1).Where(kind => kind == _kind).Subscribe(_ => OnBattlePassLevelUp()).AddTo(this);
        Watch.Value(() => _sceneModel.SkipLevelUpAnimation).Where(static skip => skip).Subscribe(_ => _view.SkipAnimation()).AddTo(this);
    }

    /// <summary>Resets the trigger even if nothing has changed, since it never sends the same kind twice in a row.</summary>
    void OnBattlePassLevelUp()
    {
        if (WeeklyExp != _currentBattlePassExp)
            Run(_currentBattlePassExp = WeeklyExp).Forget();
        _battlePassModel.SetBattlePassLevelUpTrigger(BattlePassModel.TRIGGER_KIND.None);
    }

    async Task Run(int exp)
    {
        var run = new object();
        _sceneModel.SetPlayingLevelUpAnimation(run, true);
        await _view.UpdateWeeklyExpGauge(exp);
        _sceneModel.SetPlayingLevelUpAnimation(run, false);
    }
}
