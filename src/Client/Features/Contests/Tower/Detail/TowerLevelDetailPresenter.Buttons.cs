/*
 * Holds what happens when the player taps a button on the floor panel. SubscribeButtons, called
 * from Initialize, binds each stream of the view to one handler. Handlers read the selected tower
 * and floor at the time of the tap, then change scene, open a dialog or show a toast. Keyed
 * dialogs take their texts from Messages, which the constructor adds to the presenter's list, and
 * ShowKeyed fills in the placeholders.
 */
using System.Globalization;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter;

// The actions of a floor's buttons.
public sealed partial class TowerLevelDetailPresenter
{
    const string DailyClearLimitFullMessage = "本日は挑戦できません";
    const string CanNotChallengeMessage = "この階は解放されていません";
    const string ClearedLevelMessage = "この階はクリア済みです";

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly ContentsRankingDialogModel _rankingDialogModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    /// <summary>
    /// The keys are what ShowKeyed is called with, so a renamed key must change in both places. {0}
    /// is replaced by the handlers with plain text replacement, not by string formatting.
    /// </summary>
    static SimpleMessageDialogData[] Messages() =>
        [
            Message("MAX_LEVEL", "最上階", "この塔はてっぺんまでのぼりきりました。\nおめでとうございます！"),
            Message("NON_OPEN", "確認", "この階は\n{0} に解放されます。"),
            Message(
                "RESET",
                "挑戦回数の回復",
                "羽根を1つ使って、\n本日の挑戦回数を{0}回に戻しますか？",
                ButtonMode.CANCEL | ButtonMode.DECIDE
            ),
            Message("RESET_NOT_INTERACTABLE", "挑戦回数の回復", "本日の挑戦回数を使いきると\n回復できます。"),
        ];

    /// <summary>
    /// All messages carry the label of the decide button, but only RESET enables that button. The
    /// others keep the default, a single OK.
    /// </summary>
    static SimpleMessageDialogData Message(string key, string title, string text, ButtonMode buttons = ButtonMode.OK) =>
        new()
        {
            DataUniqueName = key,
            TitleText = title,
            OriginMessage = text,
            DecButtonLabel = "回復する",
            Buttons = buttons,
        };

    /// <param name="word">Turns the message's template into the displayed text.</param>
    Task ShowKeyed(string key, Func<string, string>? word = null, Action? admitted = null)
    {
        // The key must be one from Messages, since the result is used without a null check.
        var data = GetSimpleMessageDialogData(key)!;
        // The text is built from OriginMessage each time and written to MessageText, so the
        // template keeps its {0} for the next call.
        data.MessageText = word?.Invoke(data.OriginMessage) ?? data.OriginMessage;
        return ShowSimpleDialog(data, admitted);
    }

    /// <summary>
    /// Call it once per presenter: a second call would bind each handler twice, and one tap would
    /// act twice.
    /// </summary>
    void SubscribeButtons()
    {
        On(_view.StartButtonClickObservable, OnClickStartButton);
        On(_view.ClearedPartyButtonClickObservable, OnClickClearedPartyButton);
        On(_view.RankingButtonClickObservable, OnClickRankingButton);
        On(_view.MissionButtonClickObservable, OnClickMissionListButton);
        On(_view.RecoverButtonClickObservable, OnClickRecoverButton);
        On(_view.RecoverButtonClickWhenNotInteractableObservable, OnClickRecoverButtonWhenNotInteractable);
        _view.StartButtonClickWhenNotInteractableObservable.Subscribe(_ => OnClickNotStartButton()).AddTo(this);
        // Only the player's own changes arrive here, because the view sets the toggle without
        // notifying when it is refreshed.
        _view.AutoBattleToggleChangeValueObservable.Subscribe(_sceneModel.SetIsAutoBattle).AddTo(this);

        // Starts the asynchronous handler without waiting for it, and ties the subscription to
        // this presenter.
        void On(Observable<Unit> clicks, Func<Task> action) => clicks.Subscribe(_ => action().Forget()).AddTo(this);
    }

    async Task OnClickStartButton()
    {
        if (_sceneModel.QuestMaster is not { } quest)
            return;
        // A won floor with a story uses the same button for the replay. It returns before
        // ChooseFloor, so no battle is prepared.
        if (IsReplay)
        {
            await ShowPlayStoryDialog(quest);
            return;
        }
        _questStarter.ChooseFloor(quest, Tower, Level);
        // Null if the floor has no story before its battle; this decides both what is loaded and
        // which scene follows.
        var story = _questStarter.StoriesOf(quest.Code).GetValueOrDefault(StoryEnum.CONDITION_KIND.BeforeBattle);
        // The loading hold covers both requests and ends before the scene changes, even if one of
        // them fails.
        using (HoldLoading())
        {
            await _partyModel.GetParty(quest.Code);
            // The story is given PartyEdit, the same scene that a floor without a story opens
            // directly.
            if (story is not null)
                await _storyModel.BuildScenes(story.StoryCode, SceneCodes.PartyEdit, withRead: false);
        }
        LoadScene(story is null ? SceneCodes.PartyEdit : SceneCodes.Scenario);
    }

    /// <summary>
    /// The replay starts only through the callback passed to the dialog, with the quest that was
    /// selected at the time of the tap.
    /// </summary>
    Task ShowPlayStoryDialog(QuestMaster quest) =>
        ShowSimpleDialog(
            new()
            {
                TitleText = $"{Master.Name}/{Level}階",
                MessageText = "このストーリーを再生しますか？",
                YesButtonLabel = "再生する",
                NoButtonLabel = "戻る",
                Buttons = ButtonMode.BUNDLE_YES_NO,
            },
            () => Replay(quest).Forget()
        );

    /// <summary>Replays the floor's story, then returns to this floor. If the story can't be loaded, the floor is forgotten.</summary>
    async Task Replay(QuestMaster quest)
    {
        // Set before the story starts, because the scene that comes back to this floor needs the
        // number.
        _sceneModel.SetPrevSelectedLevel(Level);
        try
        {
            await _questStarter.TellAgain(_sceneManager, quest.Code, SceneCodes.TowerDetail);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // 0 stands for no remembered floor. A cancelled replay doesn't come here and keeps its
            // floor, and other errors are passed on after the reset.
            _sceneModel.SetPrevSelectedLevel(0);
            throw;
        }
    }

    void OnClickNotStartButton()
    {
        // The order matters. With 50 floors and the player at 40, the top plate is 51 and counts
        // as not unlocked; at 51 it gives the congratulation. For ordinary floors the period comes
        // next. What remains is a floor below the current one, which is cleared, or the current
        // one, whose attempts are used up.
        if (Level > Tower.CurrentLevel)
            Tell(CanNotChallengeMessage);
        else if (IsTop)
            ShowKeyed("MAX_LEVEL").Forget();
        else if (_sceneModel.QuestMaster is { } quest && !quest.CheckWithinPeriod(ServerTime.Now))
            ShowKeyed("NON_OPEN", text => OutOfPeriod(quest, text)).Forget();
        else
            Tell(Level < Tower.CurrentLevel ? ClearedLevelMessage : DailyClearLimitFullMessage);

        static void Tell(string message) => Utility.ShowToast(message, 0, displayTime: 1.2f);
    }

    /// <summary>
    /// Called only for a quest outside its period. Before the opening, the template's {0} becomes
    /// the start time; otherwise the period is over and the template is dropped. The invariant
    /// culture keeps the date's separators the same in every language setting.
    /// </summary>
    static string OutOfPeriod(QuestMaster quest, string opensAt) =>
        ServerTime.Now < quest.BeginningAt
            ? opensAt.Replace("{0}", quest.BeginningAt.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture))
            : "開催期間が終了しました。";

    /// <summary>
    /// The parties are fetched first, as part of building the dialog's data, so the dialog opens
    /// with its list complete.
    /// </summary>
    async Task OnClickClearedPartyButton() =>
        ShowDialog(
            new QuestClearPartyListDialogData { QuestClearParties = await _sceneModel.GetClearParties() },
            ObjectTemplate.Of<QuestClearPartyListDialogPresenter>()
        );

    async Task OnClickRankingButton()
    {
        // The ranking is loaded into the dialog's model before the dialog is shown.
        await _rankingDialogModel.GetTowerProcessRankingDTOs(Tower.TowerCode, ContentsRankingMaster.KIND.TowerProcess);
        ShowModelDialog(_rankingDialogModel);
    }

    /// <summary>Claims the rewards that are due, then shows the list. Rewards that the server doesn't grant stay due.</summary>
    async Task OnClickMissionListButton()
    {
        // Without a badge, the request isn't sent at all. A null result skips the reward display,
        // and the list opens in either case.
        if (Tower.IsDispBadge && await _missionModel.MissionCompleteAll(Master.MissionCategoryCode, isUpdateMission: false) is { } result)
        {
            // Clears the local count only after a successful claim, so rewards that weren't
            // granted keep it.
            Tower.ResetReceivableMissionCount();
            _rewardEffectCallDialogModel.SetRewardData(result);
            // The reward display is shown and hidden again before the list opens, so the two don't
            // overlap.
            var (dialog, _) = await _dialogManager.Show(_rewardEffectCallDialogModel);
            await _dialogManager.HideAsync(dialog);
            // Initialize has bound this signal to SetInfoView, so the panel behind the dialog is
            // refreshed after the claim.
            _sceneModel.TowerModel.ExecuteServerChangedObservable();
        }
        ShowModelDialog(_missionDialogModel);
    }

    /// <summary>
    /// {0} becomes the tower's daily limit. Recover is passed as the callback for the accepted
    /// dialog, so opening the dialog alone uses nothing up.
    /// </summary>
    Task OnClickRecoverButton() =>
        ShowKeyed("RESET", text => text.Replace("{0}", $"{Master.DailyClearLimitCount}"), () => _sceneModel.Recover().Forget());

    /// <summary>
    /// Reached when the button is visible but attempts remain, since SetDailyLimit enables it only
    /// at the limit.
    /// </summary>
    Task OnClickRecoverButtonWhenNotInteractable() => ShowKeyed("RESET_NOT_INTERACTABLE");
}
