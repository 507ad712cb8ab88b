using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;

namespace Tarvo.Shared;

/// <summary>Makes sure that the editor has a party. Without a quest, the player prepares for the next one of the main story.</summary>
public sealed class PreloadPartyEdit : PreLoadSceneScript
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ITutorialManager _tutorialManager;

    public override async Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory)
    {
        // The tutorial has its own quest and party.
        if (_tutorialManager.IsRunning)
            return (currentSceneCode, addHistory);
        var quest = _sceneModel.QuestMaster ?? NextQuest();
        // Usually, the previous screen has already loaded the party.
        if (quest is not null && (_partyModel.Party is null || _partyModel.QuestCode != quest.Code))
            await _partyModel.GetParty(quest.Code);
        if (_sceneModel.QuestMaster is null)
            _sceneModel.SetQuestMaster(quest);
        return (currentSceneCode, addHistory);
    }

    QuestMaster? NextQuest()
    {
        var quests = _questMasterModel
            .GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Main)
            .SelectMany(category => _questMasterModel.GetQuestMastersByCategoryCode(category.Code))
            .Where(static quest => quest.QuestType == QuestEnum.TYPE.Main)
            .ToArray();
        return quests.FirstOrDefault(quest =>
            !IsCleared(quest.Code) && (quest.ReleaseQuestCode.Length == 0 || IsCleared(quest.ReleaseQuestCode))
        ) ?? quests.LastOrDefault();
    }

    bool IsCleared(string questCode) => _questModel.GetQuestByCode(questCode) is { TotalClearCount: > 0 };
}
