/*
 * Keeps the level gauge in step with the player's level and Exp in the scene model. Initialize
 * draws the present state without animation and then listens for level triggers. _shown holds the
 * state last given to the view, so a PurchaseLevel trigger animates only if something has changed
 * since.
 */
using Tarvo.View.BattlePass;
using TRIGGER_KIND = Tarvo.Model.BattlePassModel.TRIGGER_KIND;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The level in a pass. Progress by missions is animated when their dialog closes, and so are bought levels.</summary>
public sealed class LevelPresenter : BattlePassPresenter
{
    readonly LevelView _view = new();
    (int Level, int Exp) _shown;

    public LevelPresenter() => _view.Object.Add(this);

    (int Level, int Exp) Now => (_sceneModel.Level, _sceneModel.Progress?.Exp ?? 0);

    public void Initialize()
    {
        // Set before the subscriptions below, because OnBattlePassLevelUp compares against it.
        _shown = Now;
        _view.InitializeBattlePassGauge(_shown.Level, _shown.Exp, _sceneModel.LevelMasters);
        if (_battlePassModel.GetBattlePassExpItemMaster(_sceneModel.BattlePassCode) is { } item)
            _view.ExpIcon.Initialize(item.AssetName, 0, false);
        _battlePassModel
            .LevelUpTriggerObservable.Skip(1)
            .Where(static kind => kind == TRIGGER_KIND.PurchaseLevel)
            .Subscribe(_ => OnBattlePassLevelUp())
            .AddTo(this);
        Watch.Value(() => _sceneModel.SkipLevelUpAnimation).Where(static skip => skip).Subscribe(_ => _view.SkipAnimation()).AddTo(this);
    }

    void OnBattlePassLevelUp()
    {
        // _shown takes the new state before the animation ends, so another trigger meanwhile
        // doesn't play the same gain twice.
        if (Now != _shown)
            Run(_shown = Now).Forget();
        // None doesn't pass the filter in Initialize, so this reset can't start the handler again.
        _battlePassModel.SetBattlePassLevelUpTrigger(TRIGGER_KIND.None);
    }

    async Task Run((int Level, int Exp) to)
    {
        // The same key marks the start and the end, which keeps overlapping runs distinct.
        var run = new object();
        _sceneModel.SetPlayingLevelUpAnimation(run, true);
        await _view.UpdateBattlePassLevelGauge(to.Level, to.Exp);
        _sceneModel.SetPlayingLevelUpAnimation(run, false);
    }
}
