/*
 * Runs the step in which the player enters a name on the album screen. PlayerName leads to the
 * album if needed, then starts the talk, and on the run after the talk shows the name dialog. The
 * dialog's decision goes to ConfirmName, which asks a question through IsNameRight and sends the
 * name through Rename. The step goes on only after the dialog's task has completed.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

// The player gives their name.
sealed partial class TutorialDirector
{
    static readonly ObjectTemplate _nameEditDialogPrefab = ObjectTemplate.Of<TutorialNameEditDialogPresenter>();
    static readonly ObjectTemplate _simpleMessageDialogPrefab = ObjectTemplate.Of<SimpleMessageDialogPresenter>("SimpleMessageDialog");

    [Inject]
    readonly ProfileModel _profileModel;

    /// <summary>
    /// True while ConfirmName runs. The dialog's callback starts it without waiting, so a second
    /// decision would otherwise open another question or send the name twice.
    /// </summary>
    bool _isConfirmingName;

    async Task<NextScreen?> PlayerName(CancellationToken token)
    {
        if (!IsOn(SceneCodes.SealPictorialBook))
            return Book();
        if (_state.PlayerNameState == PLAYER_NAME_STATE.SCENARIO)
            return StartTalk();
        using (var entry = _overlay.InstantiateTutorialOverlayDialog(_nameEditDialogPrefab))
        {
            var view = entry.Object.Get<TutorialNameEditDialogView>()!;
            var data = new TutorialNameEditDialogData
            {
                OnDecideAction = decideAction => ConfirmName(entry, decideAction, token).Forget(),
                OnEditingAction = view.ShowModalDialog,
                OnEndEditAction = view.HideModalDialog,
                OnNameErrorAction = ShowNameErrorMessage,
            };
            await entry.ShowTutorialOverlayDialog(data, token);
        }
        return GoOn();
    }

    void ShowNameErrorMessage() =>
        StaticToastManager.ShowToast(
            StaticToastManager.ToastType.SingleTextInformation,
            [
                new ToastModel
                {
                    Description = "名前は1文字以上で入力してください",
                    DisplayTime = 1.2f,
                    CallObjectID = Object.Id,
                },
            ]
        );

    /// <summary>Hides the name dialog while the name is confirmed and sent, and shows it again unless the server accepts it.</summary>
    async Task ConfirmName(TutorialDialog entry, Action decideAction, CancellationToken token)
    {
        if (_isConfirmingName)
            return;
        _isConfirmingName = true;
        try
        {
            entry.StepBack();
            // The order matters: a player who rejects the question sends nothing, and decideAction
            // runs only after the server call has succeeded.
            if (await IsNameRight(token) && await Rename(token))
                decideAction();
            else
                entry.ComeBack();
        }
        finally
        {
            _isConfirmingName = false;
        }
    }

    async Task<bool> IsNameRight(CancellationToken token)
    {
        using var question = _overlay.InstantiateTutorialOverlayDialog(_simpleMessageDialogPrefab);
        return (await question.ShowTutorialOverlayDialog(TutorialMessages.NameConfirm(_state.PlayerName), token)).IsAdmit();
    }

    /// <summary>
    /// Returns false only for a connection error, once its message has been read. Unlike Insist it
    /// doesn't repeat the call, so the player gets the dialog back and can change the name.
    /// </summary>
    async Task<bool> Rename(CancellationToken token)
    {
        try
        {
            await _profileModel.UpdateName(_state.PlayerName);
            return true;
        }
        catch (ConnectionErrorException error)
        {
            Log.Error(error.Message);
            await UntilFailureIsRead(token);
            return false;
        }
    }
}
