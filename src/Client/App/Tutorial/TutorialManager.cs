using Mirel.MVRP.Data;
using Tarvo.Model;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

/// <summary>
/// Leads new players through their first steps. There is one for the whole run, which keeps their progress. From a login until the
/// tutorial's end or the next title screen, it has a <see cref="TutorialDirector"/> that plays the steps.
/// </summary>
public sealed class TutorialManager : ITutorialManager
{
    [Inject]
    readonly TutorialStateModel _state;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    TutorialDirector? _director;

    /// <summary>The server decides this. A login that reports it also sets the saved state to the last one.</summary>
    public bool IsFinishTutorial => _playerDataModel.Player.FinishedTutorialAt is not null;

    public bool IsRunning => Director is not null;
    public STATE CurrentState => _state.CurrentState;
    public bool IsBeforeDownloadState => _state.IsBeforeDownloadState;
    public ITalkControl? Talk => Director?.Talk;

    TutorialDirector? Director => _director is { IsGone: false, IsOver: false } ? _director : null;

    public void Initialize()
    {
        Stop();
        _state.ResetPartyEditState();
        _state.ResetScenario3State();
        _state.ResetBattleState();
        _state.ResetPlayerNameState();
        Stage.Current.Scenes.Kept.Place(_director = new TutorialDirector());
        _director.CatchUpWithDraw();
    }

    public void Stop()
    {
        if (_director is { IsGone: false })
            _director.Object.Destroy();
        _director = null;
    }

    public void ResetProgress() => _state.ResetProgress();

    public void ForceFinishTutorial() => _state.SetNextState(STATE.FINISH);

    public async Task<bool> ShowTutorialSkipConfirmDialog()
    {
        var dialogs = Stage.Current.Scenes.Active.FindAny<DialogManager>()!;
        var (dialog, button) = await dialogs.ShowSimpleMessage(TutorialMessages.SkipConfirm);
        dialogs.Hide(dialog);
        if (button.IsAdmit())
        {
            // The saved draw may be that of the device's former player. The server knows whether this one has drawn.
            _state.ResetGachaState();
            _state.SetNextState(STATE.DOWNLOAD);
        }
        else if (button is ButtonMode.NO or ButtonMode.CANCEL)
            _state.ResetTutorialFinishFlag();
        else
            return false;
        return true;
    }

    public void SetNextState() => _state.SetNextState();

    public Task NextTutorial() => Director?.NextTutorial() ?? Task.CompletedTask;

    public void Advance() => Director?.Advance();

    public void TakeOver()
    {
        ShowUnderDialogTapGuard();
        NextTutorial().Forget();
    }

    public void ShowUnderDialogTapGuard() => Director?.ShowUnderDialogTapGuard();
}
