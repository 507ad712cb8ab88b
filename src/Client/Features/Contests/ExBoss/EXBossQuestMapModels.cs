using Tarvo.Model.Master;
using Tarvo.Model.Shared;

namespace Tarvo.Model;

/// <summary>What the things on the map of the strongest bosses need to know.</summary>
public sealed class EXBossQuestMapModels : MainQuestMapModels
{
    [Inject]
    public EXBossQuest.SceneModel EXBossQuestSceneModel { get; private set; }

    [Inject]
    public QuestStageMasterModel QuestStageMasterModel { get; private set; }

    [Inject]
    public QuestStageRewardModel QuestStageRewardModel { get; private set; }

    [Inject]
    public TreasureBoxRewardDialogModel TreasureBoxRewardDialogModel { get; private set; }

    [Inject]
    public RewardEffectCallDialogModel RewardEffectCallDialogModel { get; private set; }

    public override bool IsEXBoss => true;

    public override void OnSelectQuest(QuestMaster quest) => EXBossQuestSceneModel.LastSelectQuestMaster = quest;
}
