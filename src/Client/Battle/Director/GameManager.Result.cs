using Mirel.Engine;
using Mirel.Interface;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Presenter.Battle;

/// <summary>The end: the last blow is seen out, the server is told, the result is shown, and the player goes on.</summary>
public sealed partial class GameManager
{
    const double FinalAbilitySeconds = 5;

    [Inject]
    readonly Model.UnitList.SceneModel _unitListSceneModel;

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
        _tapGuardView.ShowTapGuard();
        _isPlayingResult = true;
        var final = _models.AbilityAnimationModel.FinalAbilityAnimationInfo;
        var end = Time.Now + FinalAbilitySeconds;
        await Wait.Until(() => final is null || (final.IsEnd && !_isPlayingFinalAttack) || Time.Now >= end, Gone);
        if (Core.IsAllOutBattle && _models.EnemyPartyModel.IsAllDead() && !_isPlayedAllOutBattleDeadAnimation)
        {
            if (final is null)
                await BattleStage.Play("MoveOut");
            Players.SetCanvasesActive(false);
            await Enemies.AllOutBattleDeadAnimation();
        }
        Core.CloseRealTimeBattleProxy();
        _isPlayingResult = false;
        BattleStage.StopCountTimer();
        Time.Scale = 1;
        HoldTimeLimitAlert();
        _isPlayingTimeLimitAlert = false;
        await Finish();
    }

    async Task Finish()
    {
        _models.AbilityAnimationModel.ClearActionInfo();
        var guide = Core.TutorialGuide;
        // Without an answer the player has been told what went wrong, and is led on from there.
        if ((guide is null ? await Core.CallFinishBattle() : Core.CallTutorialFinishBattle()) is not { } finish)
            return;
        if (Core.QuestMaster is not { } quest || finish.Battle.Result == BattleResultDTO.RESULT.unknown)
        {
            await GoHome();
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
            await ShowRankingTermExpired(quest);
            return;
        }
        if (isWon && !quest.IsDamageRanking)
            await Enemies.WaitDeadMotion();
        if (_isPlayingAlert)
            EndEffectAnimation();
        Players.ResultOutAnimation();
        var (modal, choice) = await ShowResult(finish);
        if (!CheckOpenRanking(quest))
            await ShowRankingTermExpired(quest);
        else if (guide is not null)
            guide.Next();
        else
            await Leave(quest, finish, modal, choice);
    }

    async Task<(SceneObject? Modal, ButtonMode Choice)> ShowResult(BattleFinishDTO finish)
    {
        _tapGuardView.HideTapGuard();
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
        if (!isRetry && isWon && _autoBattleModel.IsAutoBattleAgain() && await FightOn(quest, category, modal))
            return;
        if (!isRetry)
            _autoBattleModel.SetIsAutoBattle(false);
        if (isWon && Core.GetClearCount() == 1 && category?.Category == QuestEnum.CATEGORY.Bond)
            _unitListSceneModel.SetPlayBondOpenDirection(quest.Code);
        Core.OnBattleEnd.Send(new(quest, category, finish, isRetry, isWon && Core.GetClearCount() == 1));
        if (isRetry)
            await Retry(quest, category, isWon);
        else if (isWon)
            await WonResult(quest, category);
        else
            await LostResult(quest, category, finish);
    }

    /// <summary>The same quest once more, or the next floor of a tower.</summary>
    /// <returns>False when it ends here. The player has been told why, and has chosen to go on.</returns>
    async Task<bool> FightOn(QuestMaster quest, QuestCategoryMaster? category, SceneObject? modal)
    {
        var next = quest;
        if (category?.Category == QuestEnum.CATEGORY.Tower)
        {
            (var floor, var message) = _towerClimbModel.FindNext(quest.Code);
            if (floor is null)
            {
                _autoBattleModel.SetIsAutoBattle(false);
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
                await NextChoice(modal);
                return false;
            }
            _towerClimbModel.StepUp(next = floor);
        }
        else
            _autoBattleModel.SetCurrentAutoBattleNum(_autoBattleModel.CurrentAutoBattleNum + 1);
        try
        {
            await Core.CreateBattle(next.Code, null, false);
        }
        catch (ConnectionErrorException)
        {
            await NextChoice(modal);
            return false;
        }
        await _sceneManager.LoadScene(SceneCodes.Battle, addHistory: false, assetPaths: _requiresAssetPathCreator.GetAssetPaths());
        return true;
    }

    /// <summary>The result is still open: the player goes on when they like.</summary>
    static Task NextChoice(SceneObject? modal) =>
        modal?.GetInChildren<IDialogPresenter>(inactive: true)?.WaitButton() ?? Task.CompletedTask;

    /// <summary>Where damage is ranked, only what is fought within the days of the ranking counts.</summary>
    bool CheckOpenRanking(QuestMaster quest) =>
        !quest.IsDamageRanking
        || (
            _regularMasterModel.GetRegularSectionMastersByQuestGroupCode(quest.QuestGroupCode) is { Count: > 0 } sections
                ? sections.Any(static section => section.IsOpenChallenge)
                : quest.CheckWithinPeriod(ServerTime.Now)
        );

    /// <summary>The same for all-out battles and tournaments, by the days of their event; without an event, by their own.</summary>
    bool CheckOpenEvent(QuestMaster quest) =>
        quest is { IsAllOutBattle: false, IsTournament: false }
        || (_eventMapSceneModel.EventMaster is null ? quest.CheckWithinPeriod(ServerTime.Now) : !_eventMapSceneModel.IsFinished);

    async Task ShowRankingTermExpired(QuestMaster quest)
    {
        _tapGuardView.HideTapGuard();
        var (dialog, _) = await _dialogManager.ShowSimpleMessage(
            "開催終了",
            $"「{quest.Title}」の\n開催期間が 終了しました。\nホームへ もどります。",
            ButtonMode.OK
        );
        _dialogManager.Hide(dialog);
        await GoHome();
    }

    Task GoHome() => _sceneManager.LoadScene(SceneCodes.Home, addHistory: false);
}
