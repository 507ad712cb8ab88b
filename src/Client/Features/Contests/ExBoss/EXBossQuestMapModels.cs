/*
 * Gathers the models that map objects need, so that a presenter such as ChapterItemPresenter can
 * inject this one object. It replaces the main quest map's behaviour where the EX boss map
 * differs.
 */
using Tarvo.Model.Master;
using Tarvo.Model.Shared;

namespace Tarvo.Model;

/// <summary>The models that the objects on the EX boss map use.</summary>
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

    /// <summary>
    /// Keeps the selection in the scene model, where other users of that model can read it.
    /// </summary>
    public override void OnSelectQuest(QuestMaster quest) => EXBossQuestSceneModel.LastSelectQuestMaster = quest;
}
