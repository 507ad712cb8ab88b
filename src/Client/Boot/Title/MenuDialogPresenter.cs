/*
 * Connects the title menu's buttons to their dialogs and to the two resets. Clearing the cache
 * takes a detour through shared state: the confirmed question starts MenuDialogModels.CacheClear,
 * which ends by writing its result to MenuDialogModel, and the subscription made in Initialize
 * then shows that result. Deleting the player needs no such state and runs directly in the answer
 * to its question.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Core;
using Tarvo.Model.Title;
using Tarvo.Shared;
using Tarvo.View.Title;

namespace Tarvo.Presenter.Title;

public sealed class MenuDialogPresenter : BaseDialogPresenter<MenuDialogView>
{
    [Inject]
    readonly MenuDialogModels _menuDialogModels;

    public MenuDialogPresenter()
    {
        AnswerOn(_view.OkButtonObservable, ButtonMode.OK);
        // GetSimpleMessageDialogData looks these up by their codes later, and its callers here
        // rely on finding them.
        _simpleMessageDialogDataList.AddRange([
            TitleMessages.CacheClear,
            TitleMessages.CacheClearFailure,
            TitleMessages.CacheClearComplete,
        ]);
    }

    public override void Initialize(DialogData? data)
    {
        var view = _view;
        view.Initialize(_menuDialogModels.PlayerConfigModel.PlayerId);
        On(view.TermsOfServiceButtonObservable, () => ShowWebPage("利用規約", _menuDialogModels.WebUrlModel.GetAgreementUrl()));
        On(view.NoticeButtonObservable, () => ShowModelDialog(_menuDialogModels.NoticeDialogModel));
        On(view.SupportButtonObservable, ShowContact);
        On(view.ConfigButtonObservable, () => ShowDialog(new DialogData(), SharedDialogs.SystemConfig));
        On(view.CacheClearButtonObservable, AskForCacheClear);
        On(view.UserDataDeleteButtonObservable, AskForDeletion);
        // A ReactiveProperty passes on its current value when subscribed to, so CacheClearEnd runs
        // once right here, before any clearing.
        _menuDialogModels.TitleMenuDialogModel.CacheClearedStateObservable.Subscribe(CacheClearEnd).AddTo(this);
    }

    void On(Observable<Unit> clicks, Action action) => clicks.Subscribe(_ => action()).AddTo(this);

    void ShowContact()
    {
        _menuDialogModels.ContactModel.Initialize();
        ShowModelDialog(_menuDialogModels.ContactModel);
    }

    void AskForCacheClear() =>
        ShowSimpleDialog(GetSimpleMessageDialogData(TitleMessages.CACHE_CLEAR)!, () => ClearCache().Forget()).Forget();

    /// <summary>Keeps the player from beginning the game while its assets are being deleted.</summary>
    async Task ClearCache()
    {
        // Released when the clearing ends, even if it throws.
        using var hold = HoldLoading();
        await _menuDialogModels.CacheClear();
    }

    /// <summary>
    /// Shows the result of a clearing, and puts the state back to NONE when the player answers.
    /// </summary>
    void CacheClearEnd(CACHE_CLEAR_STATE state)
    {
        // Forget writes NONE, which comes back here through the subscription. Without this return
        // it would count as a failure, as does everything except COMPLETE, and open another
        // dialog.
        if (state == CACHE_CLEAR_STATE.NONE)
            return;
        var isComplete = state == CACHE_CLEAR_STATE.COMPLETE;
        var message = GetSimpleMessageDialogData(isComplete ? TitleMessages.CACHE_CLEAR_COMPLETE : TitleMessages.CACHE_CLEAR_FAILURE)!;
        ShowSimpleDialog(
                message,
                () =>
                {
                    // The property doesn't report a value equal to its last one. FAILED, NONE,
                    // FAILED shows two dialogs, but FAILED twice in a row would show only one.
                    Forget();
                    if (!isComplete)
                        return;
                    // Only a completed clearing gets here and restarts the title; after a failure
                    // the player stays in the menu and can try again.
                    AddressableLoader.I.ClearAll("");
                    LoadScene(SceneCodes.Title);
                },
                Forget
            )
            .Forget();

        void Forget() => _menuDialogModels.TitleMenuDialogModel.CacheClearState = CACHE_CLEAR_STATE.NONE;
    }

    void AskForDeletion() =>
        ShowSimpleDialog(TitleMessages.ClearUserData, () =>
            {
                // If the player has got further, the next login asks whether to skip the tutorial.
                if (_tutorialManager.CurrentState <= TutorialEnum.STATE.DOWNLOAD)
                    _tutorialManager.ResetProgress();
                _menuDialogModels.ClearUserData();
                // ClearUserData has set the player ID to "0", so the open menu must be told to
                // hide the old one.
                _view.Initialize(_menuDialogModels.PlayerConfigModel.PlayerId);
                ShowSimpleDialog(TitleMessages.ClearedUserData).Forget();
            })
            .Forget();
}
