/*
 * Bundles what the badge rules read, so that a rule takes one parameter and BadgeCase can carry it
 * along. Injection fills the properties, not a constructor, so an instance must have gone through
 * it before a rule uses it. The master models hold definitions, against which the rules check the
 * player's state.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The models that badges depend on.</summary>
public sealed class BadgeModels
{
    [Inject]
    public BadgesSaveModel Seen { get; private set; }

    /// <summary>
    /// An open event that is missing here counts as a first visit.
    /// </summary>
    [Inject]
    public EventOpenSaveModel EntryEvents { get; private set; }

    [Inject]
    public NotificationModel Notification { get; private set; }

    [Inject]
    public PlayerDataModel PlayerData { get; private set; }

    [Inject]
    public ApplicationConfigModel ApplicationConfig { get; private set; }

    [Inject]
    public HomeModel Home { get; private set; }

    [Inject]
    public CollectionBookModel CollectionBook { get; private set; }

    [Inject]
    public UnitModel Unit { get; private set; }

    [Inject]
    public ItemModel Item { get; private set; }

    [Inject]
    public SealModel Seal { get; private set; }

    [Inject]
    public PerkGrantModel PerkGrant { get; private set; }

    [Inject]
    public ProfileModel Profile { get; private set; }

    [Inject]
    public GachaModel Gacha { get; private set; }

    [Inject]
    public MissionModel Mission { get; private set; }

    [Inject]
    public BattlePassModel BattlePass { get; private set; }

    [Inject]
    public JourneyModel Journey { get; private set; }

    [Inject]
    public TowerModel Tower { get; private set; }

    [Inject]
    public QuestModel Quest { get; private set; }

    [Inject]
    public QuestGroupAchievementModel QuestGroupAchievement { get; private set; }

    [Inject]
    public QuestStageRewardModel QuestStageReward { get; private set; }

    [Inject]
    public ContentsPointModel ContentsPoint { get; private set; }

    /// <summary>
    /// IsRewardDue answers yes or no, while IsRewardTaken can also be null, for a list without a
    /// reached step.
    /// </summary>
    [Inject]
    public ContentsPointSteps ContentsPointSteps { get; private set; }

    /// <summary>
    /// Its current battle can be null, and then no attempts count as left.
    /// </summary>
    [Inject]
    public AllOutBattleModel AllOutBattle { get; private set; }

    [Inject]
    public QuestMasterModel QuestMaster { get; private set; }

    [Inject]
    public QuestStageMasterModel QuestStageMaster { get; private set; }

    [Inject]
    public QuestGroupAchievementMasterModel QuestGroupAchievementMaster { get; private set; }

    /// <summary>
    /// Its lists can be null, which the event rules treat as empty.
    /// </summary>
    [Inject]
    public EventMasterModel EventMaster { get; private set; }

    [Inject]
    public ContentsPointMasterModel ContentsPointMaster { get; private set; }

    /// <summary>
    /// Leads to contents outside events, such as the damage ranking.
    /// </summary>
    [Inject]
    public RegularMasterModel RegularMaster { get; private set; }

    /// <summary>
    /// A battle names its setting by code, and the setting holds the daily limit of attempts.
    /// </summary>
    [Inject]
    public AllOutBattleMasterModel AllOutBattleMaster { get; private set; }

    [Inject]
    public GachaMasterModel GachaMaster { get; private set; }

    /// <summary>
    /// Kept whole, so that EventOnMap reads the present event at each call.
    /// </summary>
    [Inject]
    public EventMap.SceneModel EventMapScene { get; private set; }

    /// <summary>Returns the event whose map the player is on.</summary>
    public EventMaster? EventOnMap() => EventMapScene.EventMaster;
}
