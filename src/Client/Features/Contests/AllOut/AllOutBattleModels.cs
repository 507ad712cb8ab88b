/*
 * Bundles the injected models, so that a presenter such as AllOutBattleScoreBoardPresenter reaches
 * them through a single injected field. The properties are filled by injection through their
 * private setters and can't be replaced from outside. They aren't set while this object is being
 * constructed, so code that reads them belongs in later steps, such as a presenter's OnCreated or
 * Initialize.
 */
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;

namespace Tarvo.Model.AllOutBattleChallenge;

/// <summary>The models that the all-out battle's screen and dialogs use.</summary>
public sealed class AllOutBattleModels
{
    [Inject]
    public SceneModel SceneModel { get; private set; }

    [Inject]
    public AllOutSeason Season { get; private set; }

    [Inject]
    public AllOutBattleModel AllOutBattleModel { get; private set; }

    [Inject]
    public AllOutBattleMasterModel AllOutBattleMasterModel { get; private set; }

    [Inject]
    public QuestMasterModel QuestMasterModel { get; private set; }

    [Inject]
    public PartyModel PartyModel { get; private set; }

    [Inject]
    public SharedSceneModel SharedSceneModel { get; private set; }

    [Inject]
    public EnemyDetailDialogModel EnemyDetailDialogModel { get; private set; }

    [Inject]
    public AllOutBattleQuestDetailDialogModel DialogModel { get; private set; }

    [Inject]
    public QuestModel QuestModel { get; private set; }

    [Inject]
    public QuestEnemies QuestEnemies { get; private set; }

    [Inject]
    public QuestStarter QuestStarter { get; private set; }

    [Inject]
    public ContentsPointSteps ContentsPointSteps { get; private set; }
}
