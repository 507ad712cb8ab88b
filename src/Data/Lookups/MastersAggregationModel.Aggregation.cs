/*
 * Carries the tables of one master data file from the JSON reader to the models. RecordJson
 * creates the object, and the private Setup of the enclosing class then passes each property to
 * the MastersSetup of one model, in the order of declaration here. The class has no logic of its
 * own, and its init-only properties can't be assigned again after creation. A new table needs a
 * property here, a call in Setup and a model that accepts its row type.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

public sealed partial class MastersAggregationModel
{
    /// <summary>A file of the master data. It contains some of the tables; the others are null, which is different from empty.</summary>
    public sealed class Aggregation : Record
    {
        /// <summary>
        /// Null means that the file says nothing about the table; an empty list means that the
        /// table is there and has no rows. Don't give these properties a default of [], which would
        /// erase that difference for files that leave a table out.
        /// </summary>
        public IReadOnlyList<PlayerLevelStatusMaster>? PlayerLevelStatusMasters { get; init; }
        /// <summary>
        /// Nothing here maps a property to another key, so treat its name as part of the data
        /// format. Renaming one can leave its table null without a compile error.
        /// </summary>
        public IReadOnlyList<TitleMaster>? TitleMasters { get; init; }
        public IReadOnlyList<IconFrameMaster>? IconFrameMasters { get; init; }
        public IReadOnlyList<ProfileBackgroundMaster>? ProfileBackgroundMasters { get; init; }
        public IReadOnlyList<LogoMaster>? LogoMasters { get; init; }
        public IReadOnlyList<EmblemMaster>? EmblemMasters { get; init; }

        /// <summary>
        /// The unit tables from here to the evolution statuses go to one model, which can tell them
        /// apart only by row type, since Setup passes the list alone. Two properties with the same
        /// row type would therefore be indistinguishable to that model.
        /// </summary>
        public IReadOnlyList<UnitMaster>? UnitMasters { get; init; }
        public IReadOnlyList<UnitLevelStatusMaster>? UnitLevelStatusMasters { get; init; }
        public IReadOnlyList<UnitLevelRequiredItemMaster>? UnitLevelRequiredItemMasters { get; init; }
        public IReadOnlyList<UnitAttainmentStatusMaster>? UnitAttainmentStatusMasters { get; init; }
        public IReadOnlyList<UnitAttainmentRewardItemMaster>? UnitAttainmentRewardItemMasters { get; init; }
        public IReadOnlyList<UnitAttainmentRequiredItemMaster>? UnitAttainmentRequiredItemMasters { get; init; }
        public IReadOnlyList<UnitEvolutionRewardItemMaster>? UnitEvolutionRewardItemMasters { get; init; }
        public IReadOnlyList<UnitEvolutionRequiredItemMaster>? UnitEvolutionRequiredItemMasters { get; init; }
        public IReadOnlyList<UnitEvolutionStatusMaster>? UnitEvolutionStatusMasters { get; init; }

        /// <summary>
        /// The three battle animation tables stand between the unit tables but don't belong to the
        /// unit model. In, out and result animations each have a model of their own.
        /// </summary>
        public IReadOnlyList<UnitBattleInAnimationMaster>? UnitBattleInAnimationMasters { get; init; }

        public IReadOnlyList<UnitBattleOutAnimationMaster>? UnitBattleOutAnimationMasters { get; init; }

        public IReadOnlyList<UnitBattleResultAnimationMaster>? UnitBattleResultAnimationMasters { get; init; }

        /// <summary>
        /// From here to the attribute effectiveness, the tables go to the unit model again, like
        /// those before the animations.
        /// </summary>
        public IReadOnlyList<UnitNormalAbilityMaster>? UnitNormalAbilityMasters { get; init; }
        public IReadOnlyList<UnitNormalAbilityRequiredItemMaster>? UnitNormalAbilityRequiredItemMasters { get; init; }
        public IReadOnlyList<UnitSpecialAbilityMaster>? UnitSpecialAbilityMasters { get; init; }
        public IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>? UnitSpecialAbilityRequiredItemMasters { get; init; }
        public IReadOnlyList<UnitAttributeMaster>? UnitAttributeMasters { get; init; }
        /// <summary>
        /// Loaded by the same model as the attributes themselves, so both can be looked up in one
        /// place even when they arrive in different files.
        /// </summary>
        public IReadOnlyList<UnitAttributeEffectivenessMaster>? UnitAttributeEffectivenessMasters { get; init; }

        public IReadOnlyList<EquipmentMaster>? EquipmentMasters { get; init; }
        public IReadOnlyList<EquipmentStatusMaster>? EquipmentStatusMasters { get; init; }
        public IReadOnlyList<EquipmentRequiredItemMaster>? EquipmentRequiredItemMasters { get; init; }

        /// <summary>
        /// Feeds ItemMasterModel, which derives more from these rows than a lookup by code: the
        /// index by kind and KindCode, the well-known items and the codes with a collection status
        /// bonus.
        /// </summary>
        public IReadOnlyList<ItemMaster>? ItemMasters { get; init; }

        public IReadOnlyList<SealMaster>? SealMasters { get; init; }
        public IReadOnlyList<SealLevelStatusMaster>? SealLevelStatusMasters { get; init; }
        public IReadOnlyList<SealLevelRequiredItemMaster>? SealLevelRequiredItemMasters { get; init; }
        public IReadOnlyList<SealLevelRewardItemMaster>? SealLevelRewardItemMasters { get; init; }
        public IReadOnlyList<SealLimitBreakStatusMaster>? SealLimitBreakStatusMasters { get; init; }
        public IReadOnlyList<SealLimitBreakRequiredItemMaster>? SealLimitBreakRequiredItemMasters { get; init; }
        public IReadOnlyList<SealTagMaster>? SealTagMasters { get; init; }
        /// <summary>
        /// The property says SealBookVolume but the row type is SealVolumeMaster. Setup relies on
        /// the type, while the property keeps the longer name, so don't align one with the other
        /// without checking the data.
        /// </summary>
        public IReadOnlyList<SealVolumeMaster>? SealBookVolumeMasters { get; init; }
        /// <summary>
        /// Differs from its row type SealOrderMaster in the same way as the volumes above.
        /// </summary>
        public IReadOnlyList<SealOrderMaster>? SealBookOrderMasters { get; init; }
        /// <summary>
        /// Goes to the seal model although its name doesn't mention seals. Look for its lookups
        /// there.
        /// </summary>
        public IReadOnlyList<GainEffectMaster>? GainEffectMasters { get; init; }

        public IReadOnlyList<TagMaster>? TagMasters { get; init; }

        /// <summary>
        /// The four enemy tables are split over four models, one for each. Code that follows a
        /// group to its members and on to their units has to use several models.
        /// </summary>
        public IReadOnlyList<EnemyPatternMaster>? EnemyPatternMasters { get; init; }

        public IReadOnlyList<EnemyUnitMaster>? EnemyUnitMasters { get; init; }

        public IReadOnlyList<EnemyGroupMaster>? EnemyGroupMasters { get; init; }

        public IReadOnlyList<EnemyGroupMemberMaster>? EnemyGroupMemberMasters { get; init; }

        /// <summary>
        /// The three active ability tables also have a model each, unlike the passive ability
        /// tables below, which share one.
        /// </summary>
        public IReadOnlyList<ActiveAbilityMaster>? ActiveAbilityMasters { get; init; }

        public IReadOnlyList<ActiveAbilityEffectMaster>? ActiveAbilityEffectMasters { get; init; }

        public IReadOnlyList<ActiveAbilityTransformMaster>? ActiveAbilityTransformMasters { get; init; }

        public IReadOnlyList<BuffMaster>? BuffMasters { get; init; }

        /// <summary>
        /// All three passive ability tables go to the same model.
        /// </summary>
        public IReadOnlyList<PassiveAbilityMaster>? PassiveAbilityMasters { get; init; }
        public IReadOnlyList<PassiveAbilityEffectMaster>? PassiveAbilityEffectMasters { get; init; }
        public IReadOnlyList<PassiveAbilityTagMaster>? PassiveAbilityTagMasters { get; init; }

        /// <summary>
        /// The quest model takes these twelve tables, and later also the map and rule tables. Some
        /// of its lookups are built only by CreateMasterDic, because the tables they need may be
        /// spread over several files.
        /// </summary>
        public IReadOnlyList<QuestMaster>? QuestMasters { get; init; }
        public IReadOnlyList<QuestGroupMaster>? QuestGroupMasters { get; init; }
        public IReadOnlyList<QuestCategoryMaster>? QuestCategoryMasters { get; init; }
        public IReadOnlyList<QuestPickUpMaster>? QuestPickUpMasters { get; init; }
        public IReadOnlyList<QuestRequiredItemMaster>? QuestRequiredItemMasters { get; init; }
        public IReadOnlyList<QuestDropItemMaster>? QuestDropItemMasters { get; init; }
        public IReadOnlyList<QuestClearRewardMaster>? QuestClearRewardMasters { get; init; }
        public IReadOnlyList<QuestMissionMaster>? QuestMissionMasters { get; init; }
        public IReadOnlyList<QuestMissionGroupMaster>? QuestMissionGroupMasters { get; init; }
        /// <summary>
        /// Belongs to the quest model in spite of the prefix it shares with the contents point and
        /// ranking tables, which have their own models.
        /// </summary>
        public IReadOnlyList<ContentsQuestExtendMaster>? ContentsQuestExtendMasters { get; init; }
        public IReadOnlyList<QuestReleaseConditionMaster>? QuestReleaseConditionMasters { get; init; }
        public IReadOnlyList<QuestGroupReleaseConditionMaster>? QuestGroupReleaseConditionMasters { get; init; }

        /// <summary>
        /// Stages, their contents and their rewards go to a separate stage model, not to the quest
        /// model.
        /// </summary>
        public IReadOnlyList<QuestStageMaster>? QuestStageMasters { get; init; }
        public IReadOnlyList<QuestStageContentMaster>? QuestStageContentMasters { get; init; }
        public IReadOnlyList<QuestStageRewardMaster>? QuestStageRewardMasters { get; init; }

        /// <summary>
        /// The map effects, their conditions, the map contents and the rules return to the quest
        /// model after the stage tables.
        /// </summary>
        public IReadOnlyList<QuestMapEffectMaster>? QuestMapEffectMasters { get; init; }
        public IReadOnlyList<QuestMapEffectConditionMaster>? QuestMapEffectConditionMasters { get; init; }
        public IReadOnlyList<QuestMapContentsMaster>? QuestMapContentsMasters { get; init; }
        public IReadOnlyList<QuestRuleMaster>? QuestRuleMasters { get; init; }

        /// <summary>
        /// Achievements of quest groups have their own model, while the quest groups themselves are
        /// in the quest model.
        /// </summary>
        public IReadOnlyList<QuestGroupAchievementMaster>? QuestGroupAchievementMasters { get; init; }
        public IReadOnlyList<QuestGroupAchievementRewardMaster>? QuestGroupAchievementRewardMasters { get; init; }

        public IReadOnlyList<RegularMaster>? RegularMasters { get; init; }
        public IReadOnlyList<RegularSectionMaster>? RegularSectionMasters { get; init; }
        public IReadOnlyList<RegularContentsMaster>? RegularContentsMasters { get; init; }

        public IReadOnlyList<EventMaster>? EventMasters { get; init; }
        public IReadOnlyList<EventSectionMaster>? EventSectionMasters { get; init; }
        public IReadOnlyList<EventContentsMaster>? EventContentsMasters { get; init; }

        /// <summary>
        /// These nine tables go to the event effect model. The event model receives only the
        /// events, sections and contents above.
        /// </summary>
        public IReadOnlyList<EventEffectGroupMaster>? EventEffectGroupMasters { get; init; }
        public IReadOnlyList<EventEffectUnitMaster>? EventEffectUnitMasters { get; init; }
        public IReadOnlyList<EventEffectSealMaster>? EventEffectSealMasters { get; init; }
        public IReadOnlyList<EventBattleEffectTableMaster>? EventBattleEffectTableMasters { get; init; }
        public IReadOnlyList<EventEffectTargetQuestGroupMaster>? EventEffectTargetQuestGroupMasters { get; init; }
        public IReadOnlyList<EventEffectQuestGroupMaster>? EventEffectQuestGroupMasters { get; init; }
        public IReadOnlyList<EventDropEffectTableMaster>? EventDropEffectTableMasters { get; init; }
        public IReadOnlyList<EventEffectTargetItemMaster>? EventEffectTargetItemMasters { get; init; }
        public IReadOnlyList<EventEffectItemMaster>? EventEffectItemMasters { get; init; }

        public IReadOnlyList<ContentsPointMaster>? ContentsPointMasters { get; init; }
        public IReadOnlyList<ContentsPointItemMaster>? ContentsPointItemMasters { get; init; }
        public IReadOnlyList<ContentsPointRewardMaster>? ContentsPointRewardMasters { get; init; }

        public IReadOnlyList<ContentsRankingMaster>? ContentsRankingMasters { get; init; }
        public IReadOnlyList<ContentsRankingBorderMaster>? ContentsRankingBorderMasters { get; init; }
        public IReadOnlyList<ContentsRankingRewardItemMaster>? ContentsRankingRewardItemMasters { get; init; }

        public IReadOnlyList<StampMaster>? StampMasters { get; init; }

        public IReadOnlyList<MissionMaster>? MissionMasters { get; init; }
        public IReadOnlyList<MissionCategoryMaster>? MissionCategoryMasters { get; init; }
        public IReadOnlyList<MissionRewardItemMaster>? MissionRewardItemMasters { get; init; }
        public IReadOnlyList<MissionPanelGroupMaster>? MissionPanelGroupMasters { get; init; }
        public IReadOnlyList<MissionPanelMaster>? MissionPanelMasters { get; init; }

        public IReadOnlyList<CollectionLevelMaster>? CollectionLevelMasters { get; init; }
        public IReadOnlyList<CollectionLevelRewardItemMaster>? CollectionLevelRewardItemMasters { get; init; }

        public IReadOnlyList<FilterMaster>? FilterMasters { get; init; }
        public IReadOnlyList<FilterAttributeMaster>? FilterAttributeMasters { get; init; }

        /// <summary>
        /// The four tables form a chain: schedules point to a bonus by LoginBonusCode, and reward
        /// items point to a schedule by LoginBonusScheduleCode. Each may come in a different file,
        /// because LoginBonusMasterModel builds no index from two tables.
        /// </summary>
        public IReadOnlyList<LoginBonusMaster>? LoginBonusMasters { get; init; }
        public IReadOnlyList<LoginBonusScheduleMaster>? LoginBonusScheduleMasters { get; init; }
        public IReadOnlyList<LoginBonusRewardItemMaster>? LoginBonusRewardItemMasters { get; init; }
        public IReadOnlyList<LoginBonusConditionMaster>? LoginBonusConditionMasters { get; init; }

        public IReadOnlyList<SubscriptionMaster>? SubscriptionMasters { get; init; }
        public IReadOnlyList<SubscriptionRewardItemMaster>? SubscriptionRewardItemMasters { get; init; }

        public IReadOnlyList<TipsMaster>? TipsMasters { get; init; }

        /// <summary>
        /// Goes to the story model, which receives no other table from these files.
        /// </summary>
        public IReadOnlyList<StoryConditionMaster>? StoryConditionMasters { get; init; }

        /// <summary>
        /// The property is written Bgm and the row type BGM; the spelling of the property is the
        /// one that matters for reading the data.
        /// </summary>
        public IReadOnlyList<BGMMaster>? BgmMasters { get; init; }

        public IReadOnlyList<ReverseLookupMaster>? ReverseLookupMasters { get; init; }

        public IReadOnlyList<HomeBackgroundMaster>? HomeBackgroundMasters { get; init; }
        public IReadOnlyList<HomeButtonMaster>? HomeButtonMasters { get; init; }

        public IReadOnlyList<SceneNavigatorMaster>? SceneNavigatorMasters { get; init; }
        public IReadOnlyList<NavigatorCommentMaster>? NavigatorCommentMasters { get; init; }

        /// <summary>
        /// The rows are more than stored: the model filters them by the server time and by the
        /// movies already seen at the moment they are loaded. The same file can therefore give
        /// different movies on different days.
        /// </summary>
        public IReadOnlyList<LoginMovieMaster>? LoginMovieMasters { get; init; }

        public IReadOnlyList<BattlePassMaster>? BattlePassMasters { get; init; }
        public IReadOnlyList<BattlePassCourseMaster>? BattlePassCourseMasters { get; init; }
        public IReadOnlyList<BattlePassLevelMaster>? BattlePassLevelMasters { get; init; }
        public IReadOnlyList<BattlePassRewardItemMaster>? BattlePassRewardItemMasters { get; init; }

        /// <summary>
        /// The three tutorial tables are handed over through an interface, ITutorialMasterSetter,
        /// whereas the other tables go to a concrete model class.
        /// </summary>
        public IReadOnlyList<TutorialNavigatorMaster>? TutorialNavigatorMasters { get; init; }
        public IReadOnlyList<TutorialNavigatorSceneMaster>? TutorialNavigatorSceneMasters { get; init; }
        public IReadOnlyList<TutorialSceneDataMaster>? TutorialSceneDataMasters { get; init; }

        /// <summary>
        /// Has its own model and isn't part of the quest model, despite the prefix.
        /// </summary>
        public IReadOnlyList<QuestRevisedStatusMaster>? QuestRevisedStatusMasters { get; init; }

        public IReadOnlyList<TowerMaster>? TowerMasters { get; init; }
        public IReadOnlyList<TowerQuestTableMaster>? TowerQuestTableMasters { get; init; }
        public IReadOnlyList<TowerQuestGroupMaster>? TowerQuestGroupMasters { get; init; }
        public IReadOnlyList<TowerRewardPickUpMaster>? TowerRewardPickUpMasters { get; init; }

        /// <summary>
        /// Also kept apart from the quest model, in a model for this table alone.
        /// </summary>
        public IReadOnlyList<QuestListBalloonMaster>? QuestListBalloonMasters { get; init; }

        public IReadOnlyList<AllOutBattleMaster>? AllOutBattleMasters { get; init; }
        public IReadOnlyList<AllOutBattleQuestMaster>? AllOutBattleQuestMasters { get; init; }
        public IReadOnlyList<AllOutBattleSettingMaster>? AllOutBattleSettingMasters { get; init; }

        public IReadOnlyList<BondMaster>? BondMasters { get; init; }
        public IReadOnlyList<BondLevelMaster>? BondLevelMasters { get; init; }
        public IReadOnlyList<BondLevelRequiredMaster>? BondLevelRequiredMasters { get; init; }
        public IReadOnlyList<BondStatusMaster>? BondStatusMasters { get; init; }
        public IReadOnlyList<BondDialogMaster>? BondDialogMasters { get; init; }

        /// <summary>
        /// The item box model needs a second step after these three tables are loaded:
        /// CreateMasterDic has it build a reverse lookup.
        /// </summary>
        public IReadOnlyList<ItemBoxMaster>? ItemBoxMasters { get; init; }
        public IReadOnlyList<ItemBoxRewardMaster>? ItemBoxRewardMasters { get; init; }
        public IReadOnlyList<ItemBoxRewardItemMaster>? ItemBoxRewardItemMasters { get; init; }

        public IReadOnlyList<CampaignMaster>? CampaignMasters { get; init; }
        public IReadOnlyList<CampaignContentMaster>? CampaignContentMasters { get; init; }

        /// <summary>
        /// Both perk tables go to the model named after granting perks, _perkGrantMasterModel.
        /// </summary>
        public IReadOnlyList<PerkLevelMaster>? PerkLevelMasters { get; init; }
        public IReadOnlyList<PerkRarityMaster>? PerkRarityMasters { get; init; }

        public IReadOnlyList<TournamentMaster>? TournamentMasters { get; init; }
        public IReadOnlyList<TournamentEnemyLevelBoostMaster>? TournamentEnemyLevelBoostMasters { get; init; }
        public IReadOnlyList<TournamentQuestTableMaster>? TournamentQuestTableMasters { get; init; }

        public IReadOnlyList<MiniGameMaster>? MiniGameMasters { get; init; }

        /// <summary>
        /// The five journey tables can arrive in any order or in separate files, since no index in
        /// JourneyMasterModel combines two of them.
        /// </summary>
        public IReadOnlyList<JourneyMaster>? JourneyMasters { get; init; }
        public IReadOnlyList<JourneyBonusUnitMaster>? JourneyBonusUnitMasters { get; init; }
        public IReadOnlyList<JourneySuccessConditionMaster>? JourneySuccessConditionMasters { get; init; }
        /// <summary>
        /// JourneyMasterModel reads this table in two ways, by the row's own Code and by GroupCode,
        /// so a change to either column affects a different lookup.
        /// </summary>
        public IReadOnlyList<JourneyDropItemMaster>? JourneyDropItemMasters { get; init; }
        public IReadOnlyList<JourneyMascotSerifMaster>? JourneyMascotSerifMasters { get; init; }
    }
}
