/*
 * Runs the result screen as a chain of states kept in _state. Initialize fills the view, then Fire
 * starts Play, which waits a second, fills the bars and shows the rank-up dialog if the reward has
 * a level. From there taps lead on: the first opens the rewards dialog, and the next one sends
 * LeaveObservable. A tap during the wait or the filling only cuts them short. While a dialog is
 * open, _isDialogOpen makes OnClickNext ignore taps and the back key.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a journey's results: the bars fill, a new rank is celebrated, and the finds appear. Each tap continues.</summary>
public sealed class JourneyResultPresenter : BasePresenter
{
    public enum RESULT_STATE
    {
        PREPARE = 0,
        DELAY = 1,
        EXP = 2,
        RANK_UP = 3,
        REWARD = 4,
    }

    const int DelayMilliSec = 1000;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly JourneyMasterModel _journeyMasterModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly PlayerRankupModalModel _playerRankupModalModel;

    [Inject]
    readonly SkipResultDialogModel _skipResultDialogModel;

    readonly PerkExpInfoPresenter[] _perkExpInfoPresenters =
    [
        .. Enumerable.Range(0, DefineValue.JOURNEY_MAX_ORGANIZE_UNIT).Select(static index => new PerkExpInfoPresenter(index)),
    ];
    readonly JourneyResultView _view;
    /// <summary>
    /// Sent from OnClickNext in the REWARD state; this class doesn't change the scene itself.
    /// </summary>
    readonly Signal _leave = new();
    JourneyCompleteDTO _journeyComplete = new();
    PlayerDTO _nowPlayer = new();
    CancellationTokenSource? _animation;
    /// <summary>
    /// Stays PREPARE until Fire, and OnClickNext has no case for that, so early taps do nothing.
    /// </summary>
    RESULT_STATE _state;
    bool _isDialogOpen;

    public JourneyResultPresenter()
    {
        _view = new([.. _perkExpInfoPresenters.Select(static panel => panel.Object)]);
        _view.Object.Add(this);
    }

    /// <summary>Sent when the player has seen everything and taps once more.</summary>
    public Observable<Unit> LeaveObservable => _leave;

    /// <summary>
    /// An empty player stands in for a missing reward, so the checks on Level and Exp need no null
    /// test.
    /// </summary>
    PlayerDTO Gained => _journeyComplete.RewardPlayer ?? new();

    /// <param name="prevUnits">The party before the reward.</param>
    public void Initialize(JourneyCompleteDTO journeyComplete, IReadOnlyList<UnitDTO> prevUnits)
    {
        _journeyComplete = journeyComplete;
        _view.NextButtonObservable.Merge(_sharedSceneModel.BackKeyCommand).Subscribe(_ => OnClickNext()).AddTo(this);
        _view.Initialize(journeyComplete.JourneyMaster?.Title ?? "", Serif(), journeyComplete.JourneyResult.IsHugeSuccess, prevUnits.Count);
        // When the reward has a level, the bar starts from the player sent with the result,
        // otherwise from the stored one. The rank-up dialog later uses the same choice.
        _nowPlayer = Gained.Level != 0 && journeyComplete.Player is { } risen ? risen : _playerDataModel.Player;
        _view.PlayerBar.Initialize(_nowPlayer, Gained, _playerMasterModel.PlayerLevelStatusMasters);
        // Seats beyond the party get ID 0 and no unit. With two units, the panel at index 2 is set
        // up that way, and the view hides it.
        foreach (var (index, panel) in _perkExpInfoPresenters.Index())
            panel.Initialize(prevUnits.ElementAtOrDefault(index)?.Id ?? 0, prevUnits.ElementAtOrDefault(index), loadFaceIcon: false);
    }

    public void Fire() => Play(Tasks.Renew(ref _animation, Gone).Token).Forget();

    /// <summary>Returns the guide's line, which names a unit that has found the treasure, or else any unit.</summary>
    string Serif()
    {
        var finders = _journeyComplete.RewardDic.Where(static pair => pair.Value.Any(static reward => reward.IsFeaturedItem)).ToList();
        // If one of three units found the featured item, the line names that one; if none did, any
        // of the three. With no rewards at all the name stays empty, and the random pick is
        // skipped.
        var candidates = finders.Count > 0 ? finders : [.. _journeyComplete.RewardDic];
        var name = candidates.Count > 0 ? candidates[Stage.Current.Random.Next(candidates.Count)].Key.Name : "";
        var line = _journeyMasterModel.GetMascotSerifMaster(_journeyComplete.JourneyResult.IsHugeSuccess, finders.Count > 0);
        return line?.Serif.Replace("[NAME]", name, StringComparison.Ordinal) ?? "";
    }

    async Task Play(CancellationToken token)
    {
        _state = RESULT_STATE.DELAY;
        _view.Celebrate();
        // True when a tap has cancelled the filling. The token is tested too, in case the bars end
        // early without reporting it. If the screen itself is gone, there is nothing left to
        // finish; otherwise the bars jump to their final values.
        if (await FillBars(token).OrCancelled() || token.IsCancellationRequested)
        {
            if (IsGone)
                return;
            _view.PlayerBar.SkipAnimation();
            foreach (var panel in _perkExpInfoPresenters)
                panel.SkipExpBarAnimationForUseExternalCancellationToken();
        }

        // Both the full run and a skip come through here. The sound loops, so it would play on
        // without this call.
        _view.StopLevelUpSound();
        _state = RESULT_STATE.RANK_UP;
        if (Gained.Level < 1)
            return;
        var rankUp = new PlayerRankupModalData
        {
            NowPlayer = _nowPlayer,
            RewardPlayer = Gained,
            Masters = _playerMasterModel.PlayerLevelStatusMasters,
        };
        await ShowOver(rankUp, _playerRankupModalModel.DialogPrefab!);
    }

    async Task FillBars(CancellationToken token)
    {
        await Wait.Delay(DelayMilliSec, token: token);
        _state = RESULT_STATE.EXP;
        _view.PlayLevelUpSound();
        // The bars fill side by side, and the step ends with the slowest. The player's bar stays
        // out of it when neither level nor experience was gained.
        await Task.WhenAll([
            Gained is { Level: > 0 } or { Exp: > 0 } ? _view.PlayerBar.StartAnimation(token) : Task.CompletedTask,
            .. _perkExpInfoPresenters.Select(panel => panel.StartExpBarAnimation(token)),
        ]);
    }

    void OnClickNext()
    {
        if (_isDialogOpen)
            return;
        switch (_state)
        {
            case RESULT_STATE.DELAY or RESULT_STATE.EXP:
                // Only cancels. Play then completes the bars and moves on to RANK_UP by itself, so
                // the rewards need another tap.
                _animation?.Cancel();
                break;
            case RESULT_STATE.RANK_UP:
                ShowRewards().Forget();
                break;
            case RESULT_STATE.REWARD:
                _leave.Send();
                break;
        }
    }

    async Task ShowRewards()
    {
        // Set before the dialog opens, so that the first tap after it closes leaves the screen.
        _state = RESULT_STATE.REWARD;
        _skipResultDialogModel.Initialize(_journeyComplete);
        await ShowOver(new(), _skipResultDialogModel.DialogPrefab!);
        _view.OfferLeaving();
    }

    async Task ShowOver(DialogData data, ObjectTemplate template)
    {
        // Sets the flag and the shade together, before the first await, so a quick second tap
        // can't open another dialog. The finally block clears both even if showing fails;
        // otherwise every later tap would be ignored.
        _view.SetCovered(_isDialogOpen = true);
        try
        {
            var (dialog, _) = await _dialogManager.Show(data, template);
            await _dialogManager.HideAsync(dialog);
        }
        finally
        {
            _view.SetCovered(_isDialogOpen = false);
        }
    }
}
