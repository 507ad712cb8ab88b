/*
 * Turns master data files into filled lookup models. A file is parsed into an Aggregation first,
 * then the private Setup hands its tables one by one to the shared models, which keep the rows;
 * this class stores none itself. The public Setup overloads do both steps at once, while Prepare
 * separates them so that parsing can happen elsewhere. After the tables of all files are loaded,
 * CreateMasterDic completes the lookups that span files.
 */
using Tarvo.Data;

namespace Tarvo.Model.Master;

/// <summary>Passes the tables of the master data to the models that look them up.</summary>
public sealed partial class MastersAggregationModel
{
    /// <summary>
    /// The class has no constructor that assigns these readonly fields. They are marked [Shared] to
    /// be supplied from outside, and Setup uses them without a null check, so they must be filled
    /// before the first load. Loaded rows are visible to other code only through the same model
    /// instances.
    /// </summary>
    [Shared]
    readonly PlayerMasterModel _playerMasterModel;

    /// <summary>
    /// Receives its tables in two runs within Setup, before and after the three battle animation
    /// tables.
    /// </summary>
    [Shared]
    readonly UnitMasterModel _unitMasterModel;

    [Shared]
    readonly UnitBattleInAnimationMasterModel _unitBattleInAnimationMasterModel;

    [Shared]
    readonly UnitBattleOutAnimationMasterModel _unitBattleOutAnimationMasterModel;

    [Shared]
    readonly UnitBattleResultAnimationMasterModel _unitBattleResultAnimationMasterModel;

    [Shared]
    readonly EquipmentMasterModel _equipmentMasterModel;

    /// <summary>
    /// Loading items has a side effect in this model: it also determines the well-known items, such
    /// as the free gem and the skip ticket.
    /// </summary>
    [Shared]
    readonly ItemMasterModel _itemMasterModel;

    /// <summary>
    /// Takes part in both phases, the loading of its tables in Setup and CreateImplementedDic
    /// afterwards.
    /// </summary>
    [Shared]
    readonly SealMasterModel _sealMasterModel;

    [Shared]
    readonly TagMasterModel _tagMasterModel;

    [Shared]
    readonly EnemyPatternMasterModel _enemyPatternMasterModel;

    [Shared]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Shared]
    readonly EnemyGroupMasterModel _enemyGroupMasterModel;

    [Shared]
    readonly EnemyGroupMemberMasterModel _enemyGroupMemberMasterModel;

    [Shared]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Shared]
    readonly ActiveAbilityEffectMasterModel _activeAbilityEffectMasterModel;

    [Shared]
    readonly ActiveAbilityTransformMasterModel _activeAbilityTransformMasterModel;

    [Shared]
    readonly BuffMasterModel _buffMasterModel;

    /// <summary>
    /// One model for abilities, effects and tags, where the active abilities are split over three
    /// models.
    /// </summary>
    [Shared]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    /// <summary>
    /// Takes part in both phases. Its lookups aren't complete until CreateMasterDic has run, so
    /// don't query it between two files.
    /// </summary>
    [Shared]
    readonly QuestMasterModel _questMasterModel;

    [Shared]
    readonly QuestStageMasterModel _questStageMasterModel;

    [Shared]
    readonly QuestGroupAchievementMasterModel _questGroupAchievementMasterModel;

    [Shared]
    readonly RegularMasterModel _regularMasterModel;

    /// <summary>
    /// Knows the events, their sections and contents. Bonuses granted during events are in the next
    /// model.
    /// </summary>
    [Shared]
    readonly EventMasterModel _eventMasterModel;

    [Shared]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    [Shared]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Shared]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Shared]
    readonly StampMasterModel _stampMasterModel;

    [Shared]
    readonly MissionMasterModel _missionMasterModel;

    [Shared]
    readonly CollectionMastersModel _collectionMastersModel;

    [Shared]
    readonly FilterMasterModel _filterMasterModel;

    /// <summary>
    /// Its indexes are independent of each other, so a file with only some of the login bonus
    /// tables is enough to update those.
    /// </summary>
    [Shared]
    readonly LoginBonusMasterModel _loginBonusMasterModel;

    [Shared]
    readonly SubscriptionMasterModel _subscriptionMasterModel;

    [Shared]
    readonly TipsMasterModel _tipsMasterModel;

    [Shared]
    readonly StoryMasterModel _storyMasterModel;

    [Shared]
    readonly BGMMasterModel _bgmMasterModel;

    [Shared]
    readonly ReverseLookupMasterModel _reverseLookupMasterModel;

    [Shared]
    readonly HomeMasterModel _homeMasterModel;

    [Shared]
    readonly NavigatorMasterModel _navigatorMasterModel;

    /// <summary>
    /// The only model here whose shown loading step depends on the time and on the player's
    /// progress, which makes the moment of the load matter.
    /// </summary>
    [Shared]
    readonly LoginMovieMasterModel _loginMovieMasterModel;

    [Shared]
    readonly BattlePassMasterModel _battlePassMasterModel;

    /// <summary>
    /// The field is typed as an interface with the setter side only, so this class depends on no
    /// more of the tutorial code than it needs to hand over three tables.
    /// </summary>
    [Shared]
    readonly ITutorialMasterSetter _tutorialAggregationModel;

    /// <summary>
    /// Separate from _questMasterModel, so CreateMasterDic doesn't address it.
    /// </summary>
    [Shared]
    readonly QuestRevisedStatusMasterModel _questRevisedStatusMasterModel;

    [Shared]
    readonly TowerMasterModel _towerMasterModel;

    [Shared]
    readonly QuestListBalloonMasterModel _questListBalloonMasterModel;

    [Shared]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    [Shared]
    readonly BondMasterModel _bondMasterModel;

    /// <summary>
    /// Takes part in both phases, with CreateReverseLookupDic as its second step.
    /// </summary>
    [Shared]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    [Shared]
    readonly CampaignMasterModel _campaignMasterModel;

    [Shared]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Shared]
    readonly TournamentMasterModel _tournamentMasterModel;

    [Shared]
    readonly MiniGameMasterModel _miniGameMasterModel;

    /// <summary>
    /// Needs no second step: its indexes come from single tables and are ready after Setup.
    /// </summary>
    [Shared]
    readonly JourneyMasterModel _journeyMasterModel;

    /// <summary>Loads a file of the master data. An unreadable file changes nothing.</summary>
    /// <exception cref="System.Text.Json.JsonException">The text isn't master data.</exception>
    /// <exception cref="InvalidDataException">Two rows of a table have the same key. The tables before it are already loaded.</exception>
    public void Setup(string masterJson) => Setup(RecordJson.Read<Aggregation>(masterJson));

    /// <inheritdoc cref="Setup(string)"/>
    public void Setup(ReadOnlySpan<byte> masterJson) => Setup(RecordJson.Read<Aggregation>(masterJson));

    /// <summary>
    /// Reads a file without changing any tables, so it can run on any thread. The returned action loads the file's tables.
    /// </summary>
    public Action Prepare(ReadOnlySpan<byte> masterJson)
    {
        // Parses at once, not inside the returned action. A span can't be captured by a lambda,
        // and the caller may reuse the buffer afterwards. Text that isn't master data therefore
        // throws here, before there is an action to run.
        var tables = RecordJson.Read<Aggregation>(masterJson);
        // Captures the parsed tables only and keeps them in memory as long as the action is
        // referenced. Running it changes the shared models, so the freedom to use any thread ends
        // here. A duplicate key is reported by this call, not by Prepare.
        return () => Setup(tables);
    }

    /// <summary>Builds the lookups that need tables from several files. Call it after all of them are loaded.</summary>
    public void CreateMasterDic()
    {
        // Setup doesn't call these steps, because it sees one file and can't know whether another
        // follows. A file that was only prepared doesn't count as loaded: with three files, run
        // all three actions first, then call this once.
        _questMasterModel.CreateMasterDic();
        _itemBoxMasterModel.CreateReverseLookupDic();
        _sealMasterModel.CreateImplementedDic();
    }

    /// <summary>
    /// Makes one call for each property of Aggregation, in the same order, 154 in all. Null tables
    /// are passed on unchecked, so it's up to the receiving model to tell an absent table from an
    /// empty one. There is no rollback: if ItemMasters, the 28th call, throws for a duplicate key,
    /// the 27 calls before it have taken effect and the 126 after it don't run.
    /// </summary>
    void Setup(Aggregation tables)
    {
        // The static type of the list decides which table of the model is meant, which works even
        // when the list is null. The calls look alike, so check the row type when adding one.
        _playerMasterModel.MastersSetup(tables.PlayerLevelStatusMasters);
        _playerMasterModel.MastersSetup(tables.TitleMasters);
        _playerMasterModel.MastersSetup(tables.IconFrameMasters);
        _playerMasterModel.MastersSetup(tables.ProfileBackgroundMasters);
        _playerMasterModel.MastersSetup(tables.LogoMasters);
        _playerMasterModel.MastersSetup(tables.EmblemMasters);
        _unitMasterModel.MastersSetup(tables.UnitMasters);
        _unitMasterModel.MastersSetup(tables.UnitLevelStatusMasters);
        _unitMasterModel.MastersSetup(tables.UnitLevelRequiredItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitAttainmentStatusMasters);
        _unitMasterModel.MastersSetup(tables.UnitAttainmentRewardItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitAttainmentRequiredItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitEvolutionRewardItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitEvolutionRequiredItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitEvolutionStatusMasters);
        // Each animation table goes to a different model; passing one to the wrong field is easy,
        // as the three names differ by one word.
        _unitBattleInAnimationMasterModel.MastersSetup(tables.UnitBattleInAnimationMasters);
        _unitBattleOutAnimationMasterModel.MastersSetup(tables.UnitBattleOutAnimationMasters);
        _unitBattleResultAnimationMasterModel.MastersSetup(tables.UnitBattleResultAnimationMasters);
        _unitMasterModel.MastersSetup(tables.UnitNormalAbilityMasters);
        _unitMasterModel.MastersSetup(tables.UnitNormalAbilityRequiredItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitSpecialAbilityMasters);
        _unitMasterModel.MastersSetup(tables.UnitSpecialAbilityRequiredItemMasters);
        _unitMasterModel.MastersSetup(tables.UnitAttributeMasters);
        _unitMasterModel.MastersSetup(tables.UnitAttributeEffectivenessMasters);
        _equipmentMasterModel.MastersSetup(tables.EquipmentMasters);
        _equipmentMasterModel.MastersSetup(tables.EquipmentStatusMasters);
        _equipmentMasterModel.MastersSetup(tables.EquipmentRequiredItemMasters);
        // With new rows the model also runs FindWellKnownItems, so code that holds one of its
        // well-known items should fetch it again after a load.
        _itemMasterModel.MastersSetup(tables.ItemMasters);
        _sealMasterModel.MastersSetup(tables.SealMasters);
        _sealMasterModel.MastersSetup(tables.SealLevelStatusMasters);
        _sealMasterModel.MastersSetup(tables.SealLevelRequiredItemMasters);
        _sealMasterModel.MastersSetup(tables.SealLevelRewardItemMasters);
        _sealMasterModel.MastersSetup(tables.SealLimitBreakStatusMasters);
        _sealMasterModel.MastersSetup(tables.SealLimitBreakRequiredItemMasters);
        _sealMasterModel.MastersSetup(tables.SealTagMasters);
        _sealMasterModel.MastersSetup(tables.SealBookVolumeMasters);
        _sealMasterModel.MastersSetup(tables.SealBookOrderMasters);
        // The last table of the seal model. CreateImplementedDic isn't called here but in
        // CreateMasterDic, after all files.
        _sealMasterModel.MastersSetup(tables.GainEffectMasters);
        _tagMasterModel.MastersSetup(tables.TagMasters);
        _enemyPatternMasterModel.MastersSetup(tables.EnemyPatternMasters);
        _enemyUnitMasterModel.MastersSetup(tables.EnemyUnitMasters);
        _enemyGroupMasterModel.MastersSetup(tables.EnemyGroupMasters);
        _enemyGroupMemberMasterModel.MastersSetup(tables.EnemyGroupMemberMasters);
        // Three models for the active abilities, so one file can fill them only partly if it lacks
        // a table.
        _activeAbilityMasterModel.MastersSetup(tables.ActiveAbilityMasters);
        _activeAbilityEffectMasterModel.MastersSetup(tables.ActiveAbilityEffectMasters);
        _activeAbilityTransformMasterModel.MastersSetup(tables.ActiveAbilityTransformMasters);
        _buffMasterModel.MastersSetup(tables.BuffMasters);
        _passiveAbilityMasterModel.MastersSetup(tables.PassiveAbilityMasters);
        _passiveAbilityMasterModel.MastersSetup(tables.PassiveAbilityEffectMasters);
        _passiveAbilityMasterModel.MastersSetup(tables.PassiveAbilityTagMasters);
        // Quests and their groups may come from different files. Nothing here links them; that is
        // left to CreateMasterDic.
        _questMasterModel.MastersSetup(tables.QuestMasters);
        _questMasterModel.MastersSetup(tables.QuestGroupMasters);
        _questMasterModel.MastersSetup(tables.QuestCategoryMasters);
        _questMasterModel.MastersSetup(tables.QuestPickUpMasters);
        _questMasterModel.MastersSetup(tables.QuestRequiredItemMasters);
        _questMasterModel.MastersSetup(tables.QuestDropItemMasters);
        _questMasterModel.MastersSetup(tables.QuestClearRewardMasters);
        _questMasterModel.MastersSetup(tables.QuestMissionMasters);
        _questMasterModel.MastersSetup(tables.QuestMissionGroupMasters);
        _questMasterModel.MastersSetup(tables.ContentsQuestExtendMasters);
        _questMasterModel.MastersSetup(tables.QuestReleaseConditionMasters);
        _questMasterModel.MastersSetup(tables.QuestGroupReleaseConditionMasters);
        _questStageMasterModel.MastersSetup(tables.QuestStageMasters);
        _questStageMasterModel.MastersSetup(tables.QuestStageContentMasters);
        _questStageMasterModel.MastersSetup(tables.QuestStageRewardMasters);
        // Back to the quest model after the stage tables. The order follows the declarations in
        // Aggregation, which makes it easy to compare the two lists when a table is added.
        _questMasterModel.MastersSetup(tables.QuestMapEffectMasters);
        _questMasterModel.MastersSetup(tables.QuestMapEffectConditionMasters);
        _questMasterModel.MastersSetup(tables.QuestMapContentsMasters);
        _questMasterModel.MastersSetup(tables.QuestRuleMasters);
        _questGroupAchievementMasterModel.MastersSetup(tables.QuestGroupAchievementMasters);
        _questGroupAchievementMasterModel.MastersSetup(tables.QuestGroupAchievementRewardMasters);
        _regularMasterModel.MastersSetup(tables.RegularMasters);
        _regularMasterModel.MastersSetup(tables.RegularSectionMasters);
        _regularMasterModel.MastersSetup(tables.RegularContentsMasters);
        _eventMasterModel.MastersSetup(tables.EventMasters);
        _eventMasterModel.MastersSetup(tables.EventSectionMasters);
        _eventMasterModel.MastersSetup(tables.EventContentsMasters);
        // From here to EventEffectItemMasters the receiver is _eventEffectMasterModel, not
        // _eventMasterModel.
        _eventEffectMasterModel.MastersSetup(tables.EventEffectGroupMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventEffectUnitMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventEffectSealMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventBattleEffectTableMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventEffectTargetQuestGroupMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventEffectQuestGroupMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventDropEffectTableMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventEffectTargetItemMasters);
        _eventEffectMasterModel.MastersSetup(tables.EventEffectItemMasters);
        _contentsPointMasterModel.MastersSetup(tables.ContentsPointMasters);
        _contentsPointMasterModel.MastersSetup(tables.ContentsPointItemMasters);
        _contentsPointMasterModel.MastersSetup(tables.ContentsPointRewardMasters);
        _contentsRankingMasterModel.MastersSetup(tables.ContentsRankingMasters);
        _contentsRankingMasterModel.MastersSetup(tables.ContentsRankingBorderMasters);
        _contentsRankingMasterModel.MastersSetup(tables.ContentsRankingRewardItemMasters);
        _stampMasterModel.MastersSetup(tables.StampMasters);
        _missionMasterModel.MastersSetup(tables.MissionMasters);
        _missionMasterModel.MastersSetup(tables.MissionCategoryMasters);
        _missionMasterModel.MastersSetup(tables.MissionRewardItemMasters);
        _missionMasterModel.MastersSetup(tables.MissionPanelGroupMasters);
        _missionMasterModel.MastersSetup(tables.MissionPanelMasters);
        _collectionMastersModel.MastersSetup(tables.CollectionLevelMasters);
        _collectionMastersModel.MastersSetup(tables.CollectionLevelRewardItemMasters);
        _filterMasterModel.MastersSetup(tables.FilterMasters);
        _filterMasterModel.MastersSetup(tables.FilterAttributeMasters);
        // The order of these four calls doesn't matter to the model, as each of its indexes reads
        // one table.
        _loginBonusMasterModel.MastersSetup(tables.LoginBonusMasters);
        _loginBonusMasterModel.MastersSetup(tables.LoginBonusScheduleMasters);
        _loginBonusMasterModel.MastersSetup(tables.LoginBonusRewardItemMasters);
        _loginBonusMasterModel.MastersSetup(tables.LoginBonusConditionMasters);
        _subscriptionMasterModel.MastersSetup(tables.SubscriptionMasters);
        _subscriptionMasterModel.MastersSetup(tables.SubscriptionRewardItemMasters);
        _tipsMasterModel.MastersSetup(tables.TipsMasters);
        _storyMasterModel.MastersSetup(tables.StoryConditionMasters);
        _bgmMasterModel.MastersSetup(tables.BgmMasters);
        _reverseLookupMasterModel.MastersSetup(tables.ReverseLookupMasters);
        _homeMasterModel.MastersSetup(tables.HomeBackgroundMasters);
        _homeMasterModel.MastersSetup(tables.HomeButtonMasters);
        _navigatorMasterModel.MastersSetup(tables.SceneNavigatorMasters);
        _navigatorMasterModel.MastersSetup(tables.NavigatorCommentMasters);
        // The server time and the list of seen movies must be ready before this call, because the
        // model's filter reads both as the rows arrive. A movie whose BeginningAt is still ahead
        // is dropped and stays out until the table is loaded again. Both ends of the period are
        // included.
        _loginMovieMasterModel.MastersSetup(tables.LoginMovieMasters);
        _battlePassMasterModel.MastersSetup(tables.BattlePassMasters);
        _battlePassMasterModel.MastersSetup(tables.BattlePassCourseMasters);
        _battlePassMasterModel.MastersSetup(tables.BattlePassLevelMasters);
        _battlePassMasterModel.MastersSetup(tables.BattlePassRewardItemMasters);
        // These three calls go through the interface, so the implementing class has to accept all
        // three row types.
        _tutorialAggregationModel.MastersSetup(tables.TutorialNavigatorMasters);
        _tutorialAggregationModel.MastersSetup(tables.TutorialNavigatorSceneMasters);
        _tutorialAggregationModel.MastersSetup(tables.TutorialSceneDataMasters);
        _questRevisedStatusMasterModel.MastersSetup(tables.QuestRevisedStatusMasters);
        _towerMasterModel.MastersSetup(tables.TowerMasters);
        _towerMasterModel.MastersSetup(tables.TowerQuestTableMasters);
        _towerMasterModel.MastersSetup(tables.TowerQuestGroupMasters);
        _towerMasterModel.MastersSetup(tables.TowerRewardPickUpMasters);
        _questListBalloonMasterModel.MastersSetup(tables.QuestListBalloonMasters);
        _allOutBattleMasterModel.MastersSetup(tables.AllOutBattleMasters);
        _allOutBattleMasterModel.MastersSetup(tables.AllOutBattleQuestMasters);
        _allOutBattleMasterModel.MastersSetup(tables.AllOutBattleSettingMasters);
        _bondMasterModel.MastersSetup(tables.BondMasters);
        _bondMasterModel.MastersSetup(tables.BondLevelMasters);
        _bondMasterModel.MastersSetup(tables.BondLevelRequiredMasters);
        _bondMasterModel.MastersSetup(tables.BondStatusMasters);
        _bondMasterModel.MastersSetup(tables.BondDialogMasters);
        // Fills the three item box tables only; the reverse lookup is built in CreateMasterDic.
        _itemBoxMasterModel.MastersSetup(tables.ItemBoxMasters);
        _itemBoxMasterModel.MastersSetup(tables.ItemBoxRewardMasters);
        _itemBoxMasterModel.MastersSetup(tables.ItemBoxRewardItemMasters);
        _campaignMasterModel.MastersSetup(tables.CampaignMasters);
        _campaignMasterModel.MastersSetup(tables.CampaignContentMasters);
        _perkGrantMasterModel.MastersSetup(tables.PerkLevelMasters);
        _perkGrantMasterModel.MastersSetup(tables.PerkRarityMasters);
        _tournamentMasterModel.MastersSetup(tables.TournamentMasters);
        _tournamentMasterModel.MastersSetup(tables.TournamentEnemyLevelBoostMasters);
        _tournamentMasterModel.MastersSetup(tables.TournamentQuestTableMasters);
        _miniGameMasterModel.MastersSetup(tables.MiniGameMasters);
        // Each call can stand alone. If a file contains only JourneyMasters, the other four calls
        // pass null.
        _journeyMasterModel.MastersSetup(tables.JourneyMasters);
        _journeyMasterModel.MastersSetup(tables.JourneyBonusUnitMasters);
        _journeyMasterModel.MastersSetup(tables.JourneySuccessConditionMasters);
        _journeyMasterModel.MastersSetup(tables.JourneyDropItemMasters);
        // These rows are read directly when a line is picked, so no index has to be kept in step
        // with them. As the last call, it is reached only if no table before it threw.
        _journeyMasterModel.MastersSetup(tables.JourneyMascotSerifMasters);
    }
}
