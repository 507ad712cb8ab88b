/*
 * Shows the boss's figure on the challenge screen. Enter creates it and brings it in after the
 * screen's transition. Later, when a difficulty is chosen, OnSelectQuest plays the answer and
 * reports its end through the scene model, which UIPresenter waits for.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.Enum.Share;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>The boss: it lands before a player who has still to choose, and answers the choice.</summary>
public sealed class MainPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly AllOutSeason _season;

    readonly ContestFigureView _view = new(430);

    public MainPresenter() => _view.Object.Add(this);

    protected override void OnStarted()
    {
        _sceneModel.OnSelectQuestObservable.Subscribe(_ => OnSelectQuest()).AddTo(this);
        Enter().Forget();
    }

    async Task Enter()
    {
        using var hold = HoldBackKey();
        // No current quest means that the player has still to choose, so the boss makes its
        // entrance. Otherwise it simply stands there.
        var lands = _sceneModel.CurrentQuestMaster is null;
        if (_season.IsOpen && _sceneModel.SDName.Length > 0)
            await _view.CreateSD(_sceneModel.SDName);
        // Hidden until the transition is over, or the landing would play behind it.
        _view.SDSetActive(!lands);
        await Wait.Until(() => _sceneManager.EndPreTransitionAnimation, Gone);
        _view.SDSetActive(true);
        if (lands && _view.HasFigure)
            _view.PlayOnce(SDMotionEnum.GetAllOutBattleChallengeIn);
    }

    /// <summary>Without a figure nobody is kept waiting for its answer.</summary>
    void OnSelectQuest()
    {
        // The report must come in both cases, because the way to the party screen waits for it.
        if (_view.HasFigure)
            _view.PlayOnce(SDMotionEnum.GetAllOutBattleChallengeSelect, _sceneModel.OnNextEndSelectAnimationSubject);
        else
            _sceneModel.OnNextEndSelectAnimationSubject();
    }
}
