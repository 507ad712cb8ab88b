using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;

namespace Tarvo.Model;

/// <summary>The models that the objects on an event's map use, and what sets such a map apart from a chapter's.</summary>
public sealed class EventMapModels : MainQuestMapModels, IItemGachaModels
{
    [Inject]
    public EventMap.SceneModel EventMapSceneModel { get; private set; }

    [Inject]
    public EventOpenSaveModel EventOpenSaveModel { get; private set; }

    [Inject]
    public DamageRanking.SceneModel DamageRankingSceneModel { get; private set; }

    [Inject]
    public EventMasterModel EventMasterModel { get; private set; }

    [Inject]
    public ContentsPointMasterModel ContentsPointMasterModel { get; private set; }

    [Inject]
    public ShopModel ShopModel { get; private set; }

    [Inject]
    public MissionModel MissionModel { get; private set; }

    [Inject]
    public MissionMasterModel MissionMasterModel { get; private set; }

    [Inject]
    public BattlePassModel BattlePassModel { get; private set; }

    [Inject]
    public ShowedMapInMotionSaveModel ShowedMapInMotionSaveModel { get; private set; }

    [Inject]
    public QuestRevisedStatusModel QuestRevisedStatusModel { get; private set; }

    [Inject]
    public GachaModel GachaModel { get; private set; }

    [Inject]
    public GachaMasterModel GachaMasterModel { get; private set; }

    [Inject]
    public ItemGachaDialogModel ItemGachaDialogModel { get; private set; }

    [Inject]
    public BattlePass.SceneModel BattlePassSceneModel { get; private set; }

    [Inject]
    public EventEffectDialogModel EventEffectDialogModel { get; private set; }

    [Inject]
    public ContentsRankingDialogModel ContentsRankingDialogModel { get; private set; }

    [Inject]
    public MissionDialogModel MissionDialogModel { get; private set; }

    [Inject]
    public AdventureBuffListDialogModel AdventureBuffListDialogModel { get; private set; }

    [Inject]
    public StageLiberationConfirmDialogModel StageLiberationConfirmDialogModel { get; private set; }

    /// <summary>The stage or chapter on the map; null where an event has no map of quests.</summary>
    public QuestGroupMaster? ShownGroup => IsAdventure || HasQuestMap ? MainQuestSceneModel.EventQuestGroupMaster : null;

    /// <summary>The opening story of that stage or chapter.</summary>
    public StoryConditionMaster? MapStory =>
        StoryMasterModel.GetConditionMasterByKindCode(ShownGroup?.Code) is [var first, ..] ? first : null;

    public string? BuffShopCode =>
        EventMasterModel.GetEventContentsMaster(EventMapSceneModel.EventCode, EventContentsMaster.KIND.BuffShop)?.KindCode;

    /// <summary>Makes the back button leave the event, not only its map.</summary>
    public void EndSceneOnBack() => SharedSceneModel.SetBackButtonAction(EventMapSceneModel.EndScene, executeBaseAction: true);

    public override bool IsEvent => true;
    public override bool IsAdventure => EventMapSceneModel.IsAdventure;
    public override bool HasQuestMap => EventMapSceneModel.HasQuestMap;
    public override bool IsOver => EventMapSceneModel.IsFinished;
    public override string EventSDAssetName => EventMapSceneModel.EventMaster?.PreviewSDName ?? "";

    /// <summary>At the end of an adventure's stage, the figure stays there and waits for the next one.</summary>
    public override bool FollowsSelection => !IsAdventure || !EventMapSceneModel.CheckClearedCurrentGroupFinalQuest();
}
