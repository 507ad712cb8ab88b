using Mirel.Engine;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;

namespace Tarvo.Model;

/// <summary>What the things on an event's map need to know, and what sets such a map apart from a chapter's.</summary>
public sealed class EventMapModels : MainQuestMapModels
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
    public ContentsRankingMasterModel ContentsRankingMasterModel { get; private set; }

    [Inject]
    public ShopModel ShopModel { get; private set; }

    [Inject]
    public MissionModel MissionModel { get; private set; }

    [Inject]
    public MissionMasterModel MissionMasterModel { get; private set; }

    [Inject]
    public BattlePassModel BattlePassModel { get; private set; }

    [Inject]
    public ContentsPointModel ContentsPointModel { get; private set; }

    [Inject]
    public ShowedMapInMotionSaveModel ShowedMapInMotionSaveModel { get; private set; }

    [Inject]
    public QuestRevisedStatusModel QuestRevisedStatusModel { get; private set; }

    [Inject]
    public GachaModel GachaModel { get; private set; }

    [Inject]
    public GachaMasterModel GachaMasterModel { get; private set; }

    [Inject]
    public MissionDialogModel MissionDialogModel { get; private set; }

    [Inject]
    public RewardEffectCallDialogModel RewardEffectCallDialogModel { get; private set; }

    [Inject]
    public AdventureBuffListDialogModel AdventureBuffListDialogModel { get; private set; }

    [Inject]
    public StageLiberationConfirmDialogModel StageLiberationConfirmDialogModel { get; private set; }

    public override bool IsEvent => true;
    public override bool IsAdventure => EventMapSceneModel.IsAdventure;
    public override bool HasQuestMap => EventMapSceneModel.HasQuestMap;
    public override bool IsOver => EventMapSceneModel.IsFinished;
    public override string EventSDAssetName => EventMapSceneModel.EventMaster?.PreviewSDName ?? "";

    /// <summary>Who has come to the end of an adventure's stage waits there for the next.</summary>
    public override bool FollowsSelection => !IsAdventure || !EventMapSceneModel.CheckClearedCurrentGroupFinalQuest();
}
