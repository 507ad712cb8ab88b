using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;

namespace Tarvo.Shared;

/// <summary>Whoever comes without a quest, as from home, prepares for the next one of the main story.</summary>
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

    public override async Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory)
    {
        if (_sceneModel.QuestMaster is null && NextQuest() is { } quest)
        {
            await _partyModel.GetParty(quest.Code);
            _sceneModel.SetQuestMaster(quest);
        }
        else if (_partyModel.Party is null && _sceneModel.QuestMaster is { } known)
            await _partyModel.GetParty(known.Code);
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
