using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>Finds the screen on which an event is played, and gets it ready.</summary>
public sealed class EventEntranceModel
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    static SceneCodes ScreenOf(EventMaster eventMaster) =>
        eventMaster.Kind switch
        {
            EventMaster.EVENT_TYPE.allOutBattle => SceneCodes.AllOutBattleChallenge,
            EventMaster.EVENT_TYPE.tournament => SceneCodes.Tournament,
            _ => SceneCodes.EventMap,
        };

    public static bool IsBuilt(EventMaster eventMaster) => ScreenCatalog.Current.IsBuilt(ScreenOf(eventMaster));

    /// <summary>Answers the screen, and the code that it is entered with.</summary>
    public (SceneCodes Screen, string Code) Prepare(EventMaster eventMaster)
    {
        var screen = ScreenOf(eventMaster);
        if (screen != SceneCodes.EventMap)
            return (screen, eventMaster.Code);
        var content = _eventMasterModel
            .GetEventContentsMastersByEventCode(eventMaster.Code)
            ?.FirstOrDefault(static content => content.Kind == (int)EventContentsMaster.KIND.Quest && content.MapObjectName.Length == 0);
        var group = content is null ? null : _questMasterModel.GetQuestGroupMaster(content.KindCode);
        if (
            group is not null
            && _questMasterModel.GetQuestMastersByGroupCode(group.Code)?.FirstOrDefault()
                is { QuestType: QuestEnum.TYPE.DamageRanking } quest
        )
            return (SceneCodes.DamageRanking, quest.Code);
        _mainQuestSceneModel.SetMaster(group, isEventMap: true, openQuestGroup: false);
        return (screen, eventMaster.Code);
    }
}
