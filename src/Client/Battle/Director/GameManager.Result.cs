using Mirel.Interface;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using RESPONSE_STATUS_KIND = Tarvo.Model.ServerConfigModel.RESPONSE_STATUS_KIND;

namespace Tarvo.Presenter.Battle;

/// <summary>Ends the battle: lets the last blow play out, fetches the result from the server, shows it, and leads the player on.</summary>
public sealed partial class GameManager
{
    const double FinalAbilitySeconds = 5;

    const string ContentName = "[CONTENT_NAME]";
    const string GoesHome = "\nホームへ戻ります。";
    const string NoResult = "バトルの結果を表示できませんでした。" + GoesHome;
    const string RankingExpiredInBattle = $"バトルのあいだに\n「{ContentName}」の開催期間が終了しました。{GoesHome}";
    const string RankingExpired = $"「{ContentName}」の\n開催期間が終了しました。{GoesHome}";
    const string AllOutBattleExpired = $"大乱戦「{ContentName}」の\n開催期間が終了しました。{GoesHome}";
    const string TournamentExpired = $"バトルラッシュ「{ContentName}」の\n開催期間が終了しました。{GoesHome}";

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly BattleResultModalModel _battleResultModalModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly TowerClimbModel _towerClimbModel;

    [Inject]
    readonly RequiresAssetPathCreator _requiresAssetPathCreator;

    async Task Result()
    {
        HoldUntilResult();
        // The time limit no longer counts, however long the last blow takes.
        EndTimeLimitAlert();
        // Clear a pause that is still on, as after a surrender.
        Scene.ForgetPause();
        await Attempt(SeeOutLastBlow);
        Core.CloseRealTimeBattleProxy();
        BattleStage.StopCountTimer();
        Time.Scale = 1;
        if (!await Attempt(Finish))
            await TellAndGoHome("エラー", NoResult);
    }

    async Task SeeOutLastBlow()
    {
        var final = _models.AbilityAnimationModel.FinalAbilityAnimationInfo;
        var end = Time.Now + FinalAbilitySeconds;
        await Wait.Until(() => final is null || (final.IsEnd && !_playing.HasFlag(Sequence.LastBlow)) || Time.Now >= end, Gone);
        if (!Core.IsAllOutBattle || !_models.EnemyPartyModel.IsAllDead() || _isPlayedAllOutBattleDeadAnimation)
            return;
        if (final is null)
            await BattleStage.Play("MoveOut");
        Players.SetCanvasesActive(false);
        await Enemies.AllOutBattleDeadAnimation();
    }

    /// <summary>Requests the result until it arrives, or the player prefers to leave.</summary>
    /// <returns>Null if the player is on the way to another screen.</returns>
    async Task<BattleFinishDTO?> AskForResult()
    {
        while (true)
        {
            var answer = await Core.CallFinishBattle();
            if (answer.IsSuccess)
                return answer.Record;
            if (LeadsAway(answer.Kind))
                return null;
            await Wait.While(_dialogManager.IsShowAnyDialog, Gone);
            var (dialog, choice) = await _dialogManager.ShowSimpleMessage(
                new()
                {
                    TitleText = "バトルの結果",
                    MessageText = "バトルの結果を受け取れませんでした。\nもう一度試しますか？",
                    Buttons = ButtonMode.BUNDLE_YES_NO,
                    YesButtonLabel = "試す",
                    NoButtonLabel = "タイトルへ",
                }
            );
            _dialogManager.Hide(dialog);
            if (choice.IsAdmit())
                continue;
            // Whatever the server has made of the battle, the next login loads it.
            await _sceneManager.LoadScene(SceneCodes.Title);
            return null;
        }
    }

    async Task Finish()
    {
        _models.AbilityAnimationModel.ClearActionInfo();
        var guide = Core.TutorialGuide;
        if ((guide is null ? await AskForResult() : Core.CallTutorialFinishBattle()) is not { } finish)
            return;
        // A server that was restarted during the battle doesn't know it.
        if (Core.QuestMaster is not { } quest || finish.Battle.Result == BattleResultDTO.RESULT.unknown)
        {
            await TellAndGoHome("お知らせ", NoResult);
            return;
        }
        if (finish.Battle.IsSurrender && (quest.IsAllOutBattle || quest.IsTournament))
        {
            await _sceneManager.LoadPrevScene(0);
            return;
        }
        var isWon = finish.Battle.Result == BattleResultDTO.RESULT.won;
        if ((isWon && !CheckOpenRanking(quest)) || !CheckOpenEvent(quest))
        {
            await ShowRankingTermExpired(
                quest.IsDamageRanking ? RankingExpiredInBattle
                    : quest.IsAllOutBattle ? AllOutBattleExpired
                    : TournamentExpired,
                quest
            );
            return;
        }
        if (isWon && !quest.IsDamageRanking)
            await Enemies.WaitDeadMotion();
        // Show the last unit fall, also in damage rankings, where losing all units isn't a defeat.
        else
            await Players.WaitDeadMotion();
        EndBossAlert();
        Players.ResultOutAnimation();
        var (modal, choice) = await ShowResult(finish);
        if (!CheckOpenRanking(quest))
            await ShowRankingTermExpired(RankingExpired, quest);
        else if (guide is not null)
            guide.Next();
        else
            try
            {
                await Leave(quest, finish, modal, choice);
            }
            catch (ConnectionErrorException error) when (LeadsAway(error.Kind))
            {
                // For example, the date changed before the story after the battle was requested.
            }
    }

    /// <summary>Whether a failed call leads to the title or home by itself, where the player is told why.</summary>
    static bool LeadsAway(RESPONSE_STATUS_KIND failure) =>
        failure
            is not (
                RESPONSE_STATUS_KIND.DIALOG_ERROR
                or RESPONSE_STATUS_KIND.UPDATE_RELEASE_VERSION
                or RESPONSE_STATUS_KIND.PURCHASE_EXCEPTION_ERROR
                or RESPONSE_STATUS_KIND.SUCCESS
            );

    async Task<(SceneObject? Modal, ButtonMode Choice)> ShowResult(BattleFinishDTO finish)
    {
        // Let the player close any dialog that was open at the last blow, such as the pause.
        await Wait.While(_dialogManager.IsShowAnyDialog, Gone);
        _endHolds.Clear();
        var data = new BattleResultDialogData
        {
            QuestCode = Core.QuestCode,
            BattleFinish = finish,
            PlayUnitMoveAnimation = Players.ResultMoveAnimation,
        };
        return _battleResultModalModel.ModalPrefab is { } template
            ? await _dialogManager.Show(data, template)
            : (null, ButtonMode.BUNDLE_DENY);
    }

    async Task Leave(QuestMaster quest, BattleFinishDTO finish, SceneObject? modal, ButtonMode choice)
    {
        var category = _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode);
        var isWon = finish.Battle.Result == BattleResultDTO.RESULT.won;
        var isRetry = choice.IsAdmit();
        if (!isRetry && isWon && _autoBattleModel.IsAutoBattleAgain())
        {
            if (await FightOn(quest, category, modal) is not { } next)
                return;
            isRetry = next.IsAdmit();
        }
        if (!isRetry)
            _autoBattleModel.SetIsAutoBattle(false);

        if (isRetry)
            await Retry(quest, category, isWon);
        else if (isWon)
            await WonResult(quest, category);
        else
            await LostResult(quest, category, finish);
    }

    /// <summary>Continues the auto battle with the same quest, or with the next floor of a tower.</summary>
    /// <returns>Null if the next battle begins. Otherwise the player's choice, made after the reason was shown.</returns>
    async Task<ButtonMode?> FightOn(QuestMaster quest, QuestCategoryMaster? category, SceneObject? modal)
    {
        var next = quest;
        if (category?.Category == QuestEnum.CATEGORY.Tower)
        {
            _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
            (var floor, var message) = _towerClimbModel.FindNext(quest.Code);
            if (floor is null)
            {
                _autoBattleModel.SetIsAutoBattle(false);
                await TellWhyClimbEnds(message);
                return await NextChoice(modal);
            }
            next = floor;
        }
        else
            _autoBattleModel.SetCurrentAutoBattleNum(_autoBattleModel.CurrentAutoBattleNum + 1);
        try
        {
            await Core.CreateBattle(next.Code, null, false);
        }
        catch (ConnectionErrorException)
        {
            return await NextChoice(modal);
        }
        await OnBattleResponse();
        return null;
    }

    /// <summary>The next battle gets a screen and a director of its own.</summary>
    Task OnBattleResponse() =>
        _sceneManager.LoadScene(SceneCodes.Battle, addHistory: false, assetPaths: _requiresAssetPathCreator.GetAssetPaths());

    async Task TellWhyClimbEnds(string message)
    {
        var (dialog, _) = await _dialogManager.ShowSimpleMessage(
            new()
            {
                TitleText = "確認",
                MessageText = message,
                Buttons = ButtonMode.OK,
                OkButtonLabel = "閉じる",
                DialogSize = new(908, 500),
            }
        );
        _dialogManager.Hide(dialog);
    }

    /// <summary>Waits for the player's choice in the result dialog, which is still open.</summary>
    static Task<ButtonMode> NextChoice(SceneObject? modal) =>
        modal?.GetInChildren<IDialogPresenter>(inactive: true)?.WaitButton() ?? Task.FromResult(ButtonMode.BUNDLE_DENY);

    /// <summary>Whether the quest's damage ranking is open, if it has one. Battles outside its period don't count.</summary>
    bool CheckOpenRanking(QuestMaster quest) =>
        !quest.IsDamageRanking
        || (
            _regularMasterModel.GetRegularSectionMastersByQuestGroupCode(quest.QuestGroupCode) is { Count: > 0 } sections
                ? sections.Any(static section => section.IsOpenChallenge)
                : quest.CheckWithinPeriod(ServerTime.Now)
        );

    /// <summary>The same for all-out battles and tournaments, by the period of their event or, without an event, their own.</summary>
    bool CheckOpenEvent(QuestMaster quest) =>
        quest is { IsAllOutBattle: false, IsTournament: false }
        || (_eventMapSceneModel.EventMaster is null ? quest.CheckWithinPeriod(ServerTime.Now) : !_eventMapSceneModel.IsFinished);

    Task ShowRankingTermExpired(string message, QuestMaster quest) => TellAndGoHome("開催終了", message.Replace(ContentName, quest.Title));

    async Task TellAndGoHome(string title, string message)
    {
        _endHolds.Clear();
        var (dialog, _) = await _dialogManager.ShowSimpleMessage(title, message, ButtonMode.OK);
        _dialogManager.Hide(dialog);
        await GoHome();
    }

    Task GoHome() => _sceneManager.LoadScene(SceneCodes.Home, addHistory: false);
}
