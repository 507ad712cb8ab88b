/*
 * Works through a queue of home pop-ups in the background while the dialog manager waits for this
 * dialog to end. Initialize chooses the queue and starts the loop, which takes the first pop-up,
 * shows it, and removes it from the scene model. Show picks one of three ways to display a pop-up
 * and records that it was shown. WaitButton watches the same queue and the _isEnd flag, and
 * returns when there is nothing more to show.
 */
using System.Globalization;
using Mirel.Interface;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter.Home;

/// <summary>
/// Shows the pop-ups on arrival, one after the other. It is itself an invisible dialog, which is open as long as there is something to
/// show.
/// </summary>
public sealed class HomePopupsControlDialogPresenter : BasePresenter, IDialogPresenter
{
    const string ExpiringPass = "EXPIRING_BATTLE_PASS";

    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    [Inject]
    readonly HomePopupViewModel _homePopupViewModel;

    [Inject]
    readonly NoticeDialogModel _noticeDialogModel;

    readonly TransitionPresenter _transitionPresenter = new();
    /// <summary>
    /// Selects the queue for this run: false for the pop-ups that come first, true for the later
    /// ones.
    /// </summary>
    bool _isAfter;
    /// <summary>
    /// The loop can stop with pop-ups left in the queue, for example when the player leaves the
    /// home scene. Without this flag, WaitButton would go on waiting for them.
    /// </summary>
    bool _isEnd;

    public HomePopupsControlDialogPresenter()
    {
        Object.Add(_transitionPresenter);
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = ExpiringPass,
                TitleText = "バトルパス",
                OriginMessage = "「[BATTLE_PASS_NAME]」は\n[END_AT] に終わります。",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                CncButtonLabel = "閉じる",
                DecButtonLabel = "見にいく",
            }
        );
    }

    bool IsExistHomePopup => _isAfter ? _homeSceneModel.IsExistAfterShowHomePopup : _homeSceneModel.IsExistHomePopup;

    public void Initialize(DialogData? data)
    {
        (_isEnd, _isAfter) = (false, data is HomePopupControlDialogData { IsAfterShowHomePopup: true });
        // Not awaited, because the pop-ups stay open for as long as the player likes. The two
        // flags have to be set first, since the loop reads them at once.
        ShowPopup().Forget();
    }

    public void ShowAnimation() { }

    public Task HideAnimation() => Wait.NextFrame(Gone);

    public async Task<ButtonMode> WaitButton()
    {
        await Wait.While(() => IsExistHomePopup && !_isEnd, Gone);
        return ButtonMode.CLOSE;
    }

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }

    /// <summary>Always ends the dialog, even after a failure, so that the home screen is free again.</summary>
    async Task ShowPopup()
    {
        try
        {
            await ShowPopupProcess();
        }
        finally
        {
            _isEnd = true;
        }
    }

    async Task ShowPopupProcess()
    {
        while (IsExistHomePopup)
        {
            // The active scene is only worth checking once both loaders are idle.
            await Wait.While(() => Mirel.MVRP.SceneLoadingManager.IsLoading || _sceneManager.IsLoading, Gone);
            // Outside the home scene the loop ends, and the remaining pop-ups stay in the model.
            if (GetActiveSceneCode() != nameof(SceneCodes.Home) || _homeSceneModel.FirstHomePopup(_isAfter) is not { } popup)
                return;
            if (!CanShow(popup))
            {
                // Without the removal, the loop would get the same pop-up again and never end. It
                // isn't recorded as shown.
                _homeSceneModel.RemoveHomePopup(popup);
                continue;
            }
            try
            {
                // A cancellation isn't caught below: it leaves the loop, and ShowPopup still sets
                // _isEnd.
                await Show(popup);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                // A pop-up that fails mustn't stop the others.
                Log.Exception(error);
            }
            // Done only after the dialog has closed, as WaitButton would otherwise end while the
            // last pop-up is still open. It also runs after a failure, so that a broken pop-up
            // isn't tried again in the next round.
            _homeSceneModel.RemoveHomePopup(popup);
        }
    }

    /// <summary>Null for kinds without a dialog. Their pop-ups are skipped for now, and appear once there is one.</summary>
    static ObjectTemplate? DialogOf(HomePopupDTO popup) => ScreenCatalog.Current.PopupOf(popup.PopupKind);

    /// <summary>
    /// A battle pass warning without its master data isn't a simple message, so it needs a dialog
    /// from the catalog like the other kinds.
    /// </summary>
    static bool CanShow(HomePopupDTO popup) => IsPassWarning(popup) || IsNotice(popup) || DialogOf(popup) is not null;

    /// <summary>News have their own dialog.</summary>
    static bool IsNotice(HomePopupDTO popup) => popup.PopupKind == HomePopupDTO.PopupKindEnum.Notification;

    /// <summary>A simple message is enough for these.</summary>
    static bool IsPassWarning(HomePopupDTO popup) =>
        popup is { PopupKind: HomePopupDTO.PopupKindEnum.ExpiringBattlePass, TargetBattlePassMaster: not null };

    async Task Show(HomePopupDTO popup)
    {
        // Stays null for a battle pass warning, since ShowSimpleDialog handles that dialog by
        // itself.
        SceneObject? dialog = null;
        if (IsPassWarning(popup))
            await ShowExpiringBattlePassDialog(popup);
        else if (IsNotice(popup))
        {
            _noticeDialogModel.SetNewCmsIds(popup.NewCmsIds);
            (dialog, _) = await _dialogManager.Show(_noticeDialogModel);
        }
        else
            (dialog, _) = await _dialogManager.Show(DataOf(popup), DialogOf(popup)!);
        // Only reached if showing the pop-up threw nothing, so a failed one isn't recorded.
        var now = ServerTime.Now.ToString(HomePopupViewModel.DateFormat, CultureInfo.InvariantCulture);
        _homePopupViewModel.UpdateData(popup.Name, now, (int)popup.Repeat);
        await _dialogManager.HideAsync(dialog);
    }

    /// <summary>
    /// The subscription dialog has its own data type; the other kinds get the whole pop-up.
    /// </summary>
    static DialogData DataOf(HomePopupDTO popup) =>
        popup.PopupKind == HomePopupDTO.PopupKindEnum.SubscriptionNearExpired
            ? new SubscriptionNearExpiredConfirmationDialogData { Subscriptions = popup.Subscriptions }
            : new HomePopupDialogData { HomePopupDTO = popup };

    Task ShowExpiringBattlePassDialog(HomePopupDTO popup)
    {
        // Neither can be null: the constructor registers the message, and IsPassWarning has
        // checked the master.
        var (data, pass) = (GetSimpleMessageDialogData(ExpiringPass)!, popup.TargetBattlePassMaster!);
        // Built from OriginMessage, which keeps its placeholders, so the same data serves the next
        // battle pass too.
        data.MessageText = data
            .OriginMessage.Replace("[BATTLE_PASS_NAME]", pass.Title, StringComparison.Ordinal)
            .Replace("[END_AT]", pass.EndAtDateTime.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture), StringComparison.Ordinal);
        // The transition isn't awaited. If it loads another scene, the loop waits for that and
        // then stops at its scene check.
        return ShowSimpleDialog(data, () => OnClickTransitionBattlePassButton(popup).Forget());
    }

    Task OnClickTransitionBattlePassButton(HomePopupDTO popup) =>
        _transitionPresenter.OnTransition(popup.TransitionType, popup.TargetBattlePassMaster!.Code);
}
