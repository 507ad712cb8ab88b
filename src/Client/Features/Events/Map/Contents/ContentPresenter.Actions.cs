/*
 * Carries out a tap on an open sign. OnClickButton chooses the action from the sign's kind and the
 * code in its first row. The action then enters another scene, opens a dialog, or asks before
 * replaying a story. Dialogs and some scenes get their input from models in EventMapModels, so a
 * model has to be filled before the dialog or scene that reads it is opened.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using KIND = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Presenter.EventMap;

// The actions of the signs.
partial class ContentPresenter
{
    void OnClickButton()
    {
        // A pattern with braces matches only a code that isn't null, so a ranking, gacha, shop or
        // mission sign without a row does nothing. The kinds matched with a discard need no code
        // here and work without a row.
        switch (Kind, Row?.KindCode)
        {
            case (KIND.Quest, _):
                OnClickQuestButton();
                break;
            case (KIND.Ranking, { } ranking):
                ShowRanking(ranking).Forget();
                break;
            case (KIND.Gacha, { } gacha):
                _eventMapModels.OpenItemGacha(_dialogManager, gacha).Forget();
                break;
            case (KIND.Shop, { } shop):
                EnterScene(SceneCodes.Shop, shop, SceneModel.EventCode);
                break;
            case (KIND.Mission, { } category):
                ShowMissions(category).Forget();
                break;
            case (KIND.Buff, _):
                GoToBuffShop();
                break;
            case (KIND.BattlePass, _):
                GoToBattlePass();
                break;
            case (KIND.EventEffect, _):
                _eventMapModels.EventEffectDialogModel.SetEventCodes([SceneModel.EventCode]);
                ShowModelDialog(_eventMapModels.EventEffectDialogModel);
                break;
            case (KIND.PrologueReread, _):
                AskToReread(
                    "プロローグ",
                    ChallengeSection?.StartStoryCode,
                    "EventSectionMasterが存在しないか、StartStoryCodeが設定されていません"
                );
                break;
            case (KIND.MapScenarioReread, _):
                AskToReread(
                    "このマップのおはなし",
                    _eventMapModels.MapStory?.StoryCode,
                    "QuestGroupMasterが存在しないか、Storyが設定されていません"
                );
                break;
        }
    }

    /// <summary>In an adventure, the sign opens the stories of the first stage.</summary>
    public void OnClickQuestButton()
    {
        // With adventure stages A and B this gives A, whatever the row says. Outside an adventure,
        // or when it has no stages, the row's code is used, and without one the tap ends here.
        if (
            (SceneModel is { IsAdventure: true, AdventureQuestGroupMasters: [var first, ..] } ? first.Code : Row?.KindCode) is not { } group
        )
            return;
        // Only the first quest of the group decides. If it is a damage ranking, its own scene
        // replaces the dialog; an empty group doesn't match and goes on to the dialog.
        if (_eventMapModels.QuestMasterModel.GetQuestMastersByGroupCode(group) is [{ IsDamageRanking: true } quest, ..])
        {
            _eventMapModels.DamageRankingSceneModel.SetData(quest.Code);
            LoadScene(SceneCodes.DamageRanking, sceneValue: SceneModel.EventCode);
            return;
        }
        var dialog = _eventMapModels.QuestGroupDialogModel;
        dialog.SetQuestGroupCode(group);
        dialog.SetEventCode(SceneModel.EventCode);
        dialog.SetIsAdventureEvent(SceneModel.IsAdventure);
        ShowModelDialog(dialog);
    }

    async Task ShowRanking(string rankingCode)
    {
        // The player may leave the map during this wait, so IsGone is asked afterwards and the
        // dialog is then not opened.
        await _eventMapModels.ContentsRankingDialogModel.GetRankingDTOs(rankingCode, ContentsRankingMaster.KIND.AccumulatedPoints, "");
        if (!IsGone)
            ShowModelDialog(_eventMapModels.ContentsRankingDialogModel);
    }

    async Task ShowMissions(string categoryCode)
    {
        // An unknown category doesn't stop the sign: the condition then accepts event categories
        // with a total reset. A known one accepts only its own code.
        var named = _eventMapModels.MissionMasterModel.GetMissionCategoryMaster(categoryCode);
        _eventMapModels.MissionModel.SetIsDefaultMissionCategoryCondition(category =>
            named is null
                ? category is { Kind: MissionEnum.CATEGORY_KIND.Event, ResetType: MissionEnum.RESET_KIND.Total }
                : category.Code == named.Code
        );
        await _eventMapModels.MissionModel.GetMissions(setMasters: true);
        // Clears any battle pass mission that the dialog model may still hold from earlier use.
        _eventMapModels.MissionDialogModel.SetBattlePassMission(null);
        if (!IsGone)
            ShowModelDialog(_eventMapModels.MissionDialogModel);
    }

    void GoToBuffShop()
    {
        if (_eventMapModels.BuffShopCode is { } shop)
            EnterScene(SceneCodes.Shop, shop, SceneModel.EventCode);
        else
            Log.Error("[EventContentsMaster] に強化コインショップが設定されていないため、遷移できませんでした。");
    }

    void GoToBattlePass()
    {
        // An empty code counts as no battle pass, just like null. The player is then told that it
        // has ended, and the map is loaded again.
        if (_eventMapModels.BattlePassModel.GetCurrentBattlePassCode(isEvent: true) is { Length: > 0 } pass)
        {
            EnterScene(SceneCodes.BattlePass, pass, SceneModel.EventCode);
            return;
        }
        // If the last battle pass shown was the normal one, don't name it: it hasn't ended.
        var last = _eventMapModels.BattlePassSceneModel;
        ShowSimpleDialog(BattlePassTerm.EndOf(last.IsEventBattlePass ? last.GetBattlePassTitle() : ""), Reload, Reload).Forget();

        // Passed for both callbacks of the dialog. Without a history entry, the reloaded map
        // doesn't come up twice on the way back.
        void Reload() => LoadScene(SceneCodes.EventMap, addHistory: false);
    }

    /// <summary>
    /// The checks run in the dialog's callback, not when it opens. If the section ends at 12:00 and
    /// a dialog opened at 11:59 is answered at 12:01, the player gets the toast instead of the
    /// story. Without a challenge section the comparison with null is false, so the story plays.
    /// </summary>
    void AskToReread(string what, string? storyCode, string missing) =>
        ShowSimpleDialog(QuestTexts.Reread(what), () =>
            {
                if (string.IsNullOrEmpty(storyCode))
                    Log.Error(missing);
                else if (ChallengeSection?.EndAtDateTime < ServerTime.Now)
                    Utility.ShowToast(DefineValue.END_EVENT_TOAST_MESSAGE, Object.Id);
                else
                    Reread(storyCode).Forget();
            })
            .Forget();

    async Task Reread(string storyCode)
    {
        // The story's scenes have to be built before the scenario scene is loaded, hence the wait.
        await _eventMapModels.StoryModel.BuildScenes(storyCode, SceneCodes.EventMap, withRead: false);
        LoadScene(SceneCodes.Scenario, addHistory: false);
    }
}
