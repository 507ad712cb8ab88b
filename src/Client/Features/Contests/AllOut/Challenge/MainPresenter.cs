using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Shows the boss, which lands if the player has yet to choose a difficulty, and reacts to the choice.</summary>
public sealed class MainPresenter : BasePresenter
{
    [Inject]
    readonly AllOutBattleModels _models;

    readonly ContestFigureView _view = new(430);

    public MainPresenter() => _view.Object.Add(this);

    protected override void OnStarted()
    {
        _models.SceneModel.OnSelectQuestObservable.Subscribe(_ => OnSelectQuest()).AddTo(this);
        Enter().Forget();
    }

    async Task Enter()
    {
        using var hold = HoldBackKey();
        var lands = _models.SceneModel.CurrentQuestMaster is null;
        if (_models.Season.IsOpen && _models.SceneModel.SDName.Length > 0)
            await _view.CreateSD(_models.SceneModel.SDName);
        _view.SDSetActive(!lands);
        await Wait.Until(() => _sceneManager.EndPreTransitionAnimation, Gone);
        _view.SDSetActive(true);
        if (lands && _view.HasFigure)
            _view.PlayOnce(SDMotionEnum.GetAllOutBattleChallengeIn);
    }

    /// <summary>Plays the boss's reaction. Without a figure, reports its end at once, since the screen waits for that.</summary>
    void OnSelectQuest()
    {
        if (_view.HasFigure)
            _view.PlayOnce(SDMotionEnum.GetAllOutBattleChallengeSelect, _models.SceneModel.OnNextEndSelectAnimationSubject);
        else
            _models.SceneModel.OnNextEndSelectAnimationSubject();
    }
}
