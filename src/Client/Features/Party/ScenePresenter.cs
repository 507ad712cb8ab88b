/*
 * Prepares the party editor on creation and tidies the models when it is disabled. OnCreated
 * lowers the initialized flag, lets SetTarget hand the quest to the models and return the header's
 * title, sets up the filter and the unit list, and then raises the flag. The squads wait for that
 * flag before they read the party, so model setup belongs between the two calls. Messages and tips
 * come last, once the screen has its default status.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter.PartyEdit;

/// <summary>The party editor, for the squads and the deck of one quest. Prepares the models, for which its other parts wait.</summary>
public sealed class ScenePresenter : BasePresenter
{
    const string PARTY_MESSAGE = "PARTY_MESSAGE";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestStageMasterModel _questStageMasterModel;

    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.PartyEditAce, TipsEnum.TIPS_KIND.QuestBuffFirst);

    public ScenePresenter()
    {
        new PartyEditMainView().Object.Add(this);
        Object.Add(_firstTipsPresenter);
        // Registers the dialog under PARTY_MESSAGE. ShowPartyMessage looks it up by that name and
        // relies on finding it, so this entry has to exist before OnCreated runs.
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = PARTY_MESSAGE,
                TitleText = "パーティのお知らせ",
                Buttons = ButtonMode.CLOSE,
            }
        );
    }

    protected override void OnCreated()
    {
        _sceneModel.UpdateInitialized(false);
        _sharedSceneModel.ShowHeader(false, SetTarget());
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.PartyEdit);
        _unitListModel.Initialize(SceneCodes.PartyEdit);
        _sceneModel.UpdateInitialized(true);
        _sceneModel.UpdateStatus(SceneModel.STATUS.Default);
        ShowPartyMessage();
        _tutorialManager.TakeOver();
        // First-time tips wait until the tutorial is finished, and the quest buff tip also needs a
        // main quest.
        if (_tutorialManager.IsFinishTutorial)
            _firstTipsPresenter.ShowTipsWithCondition([(TipsEnum.TIPS_KIND.QuestBuffFirst, IsMainQuest)]);
    }

    protected override void OnDisabled()
    {
        // Clears a back action that is still set, so that it does not outlive this screen.
        if (_sharedSceneModel.BackButtonAction is not null)
            _sharedSceneModel.SetBackButtonAction(null, false);
        _unitListModel.EndScene();
        _partyModel.EndScene();
    }

    /// <summary>
    /// Both the quest's type and the category of its group must say main quest. A missing quest or
    /// category counts as false.
    /// </summary>
    bool IsMainQuest =>
        _sceneModel.QuestMaster is { QuestType: QuestEnum.TYPE.Main } quest
        && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode)?.IsMainQuestCategory == true;

    // --- what the parties are for

    /// <returns>The screen's title.</returns>
    string SetTarget()
    {
        // Without a quest the title is empty, and the quest and the used parties in the models are
        // left as they are.
        if (_sceneModel.QuestMaster is not { } quest)
            return "";
        var title = quest.IsAllOutBattle ? SetAllOutBattle(quest) : quest.Title;
        // Null drops the used parties of an earlier all-out battle, so that their units do not
        // count as used in this quest.
        if (!quest.IsAllOutBattle)
            _partyModel.SetAllOutBattleUsedParties(null);
        var record = _questModel.GetQuestByCode(quest.Code);
        // The first match wins: tower, then boss rematch, then tournament. These branches replace
        // the title chosen above. The last branch keeps it, so the all-out battle title survives
        // there.
        if (_sceneModel.Tower is { } tower)
        {
            title = $"{tower.Master?.Name} - {_sceneModel.TowerLevel}階";
            _sceneModel.SetTowerQuestDTO(tower, _sceneModel.TowerLevel);
        }
        else if (quest.IsBossRematch)
        {
            title = $"{GroupTitle(quest)} {_questStageMasterModel.GetQuestStageMasterByQuestCode(quest.Code)?.Title} {quest.Title}";
            _sceneModel.SetQuest(record);
        }
        else if (quest.IsTournament)
        {
            title = $"{GroupTitle(quest)} - {_sceneModel.TournamentLevel}Ｒ";
            _sceneModel.SetTournament(record, _sceneModel.TournamentLevel);
        }
        else
            _sceneModel.SetQuest(record);
        return title;
    }

    string GroupTitle(QuestMaster quest) => _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode)?.Title ?? "";

    /// <summary>Removes units and seals that have fought in an earlier party of the same battle.</summary>
    string SetAllOutBattle(QuestMaster quest)
    {
        // The used parties must be stored before the exclusion, which takes no argument and works
        // from what the model holds. The title counts one past them: with two used parties it ends
        // in 3編成目, and with none, or no current battle, in 1編成目.
        var used = _allOutBattleModel.GetCurrentAllOutBattle?.UsedParties;
        _partyModel.SetAllOutBattleUsedParties(used);
        _partyModel.ExcludeUsedUnitAndSeal();
        return $"{quest.Description} {(used?.Count ?? 0) + 1}編成目";
    }

    // --- messages

    /// <summary>Shows the server's message about this party, but only once.</summary>
    void ShowPartyMessage()
    {
        // No party, or a null or empty message, ends the method here without a dialog.
        if (_partyModel.Party is not { DialogMessage.Length: > 0 } party)
            return;
        var data = GetSimpleMessageDialogData(PARTY_MESSAGE)!;
        data.MessageText = party.DialogMessage;
        // The text has been copied into the dialog data by now, so it can be cleared. Both the
        // saved and the edited party are cleared, or the message could come back from the other
        // one.
        party.SetMessage("");
        _partyModel.EditParty?.SetMessage("");
        ShowSimpleDialog(data).Forget();
    }
}
