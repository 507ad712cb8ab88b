/*
 * Answers whether a quest, group, category or event holds something for the player, by joining
 * master data with the player's records. The class keeps no state: everything comes from the
 * BadgeModels passed in. The checks are layered: group checks run a quest check over the quests of
 * a group, and category checks run a group check over the category's groups. Event checks start
 * from Badge_Event, which yields the group or category codes for the same lower layers.
 * SubQuestOpen differs from the rest, as it returns nothing and can change models.Seen.
 */
using Tarvo.Model;

namespace Tarvo.Presenter;

public sealed partial class BadgePresenter
{
    /// <summary>Checks quests for anything that waits for the player. Codes without master data don't count.</summary>
    internal static class Badge_ForQuest
    {
        /// <summary>
        /// A quest without a record fails the pattern just like one with a count of 0, so a quest
        /// that was never played counts as not cleared.
        /// </summary>
        static bool WasCleared(BadgeModels models, string questCode) => models.Quest.GetQuestByCode(questCode) is { TotalClearCount: >= 1 };

        /// <summary>
        /// Looks up the releasing quest, not the quest itself. The period and the release
        /// conditions aren't part of the answer, so callers that care about them must check them
        /// too.
        /// </summary>
        public static bool IsReleased(BadgeModels models, QuestMaster quest) => models.Quest.IsReleasedBy(quest.ReleaseQuestCode);

        /// <summary>
        /// This is the lock of the group as a whole, apart from the locks of its quests. A group
        /// code without master data gives false, and the release check isn't reached.
        /// </summary>
        static bool CanEnter(BadgeModels models, string groupCode) =>
            models.QuestMaster.GetQuestGroupMaster(groupCode) is { } group
            && models.Quest.IsQuestGroupReleaseWithConditionMessage(group, true).Released;

        /// <summary>Returns whether a daily quest can still be played today, or has never been cleared.</summary>
        public static bool HasTriesToday(BadgeModels models, QuestMaster quest) =>
            models.Quest.GetQuestByCode(quest.Code) is not { TotalClearCount: > 0 } record || quest.TriesLeft(record) > 0;

        /// <summary>
        /// A given code wins, and the category is then ignored. Otherwise the first master of the
        /// category supplies the code, even if it has several. With no master the result is "",
        /// which ListedGroups turns into no groups and AnyStarMission filters out.
        /// </summary>
        static string CategoryCode(BadgeModels models, QuestEnum.CATEGORY category, string code) =>
            code.Length > 0 ? code : models.QuestMaster.GetQuestCategoryMasterByCategory(category).FirstOrDefault()?.Code ?? "";

        /// <summary>Returns the groups of a category, except for those that are hidden from its list and open from elsewhere.</summary>
        static IEnumerable<QuestGroupMaster> ListedGroups(BadgeModels models, string categoryCode) =>
            categoryCode.Length == 0
                ? []
                : models.QuestMaster.GetQuestGroupMastersByCategoryCode(categoryCode).Where(group => !group.IsExcludeGroupList);

        // --- open and not cleared

        public static bool IsOpen(BadgeModels models, string questCode) =>
            models.QuestMaster.GetQuestMaster(questCode) is { } quest && IsReleased(models, quest);

        /// <summary>
        /// Says nothing about the quest's period. OpenAndNotClearWithGroupAllQuest puts that check
        /// in front, and a new caller has to do the same if quests outside their period mustn't
        /// count.
        /// </summary>
        public static bool OpenAndNotClear(BadgeModels models, string questCode) =>
            !WasCleared(models, questCode) && IsOpen(models, questCode);

        /// <summary>
        /// A quest without conditions passes, because All is true for an empty sequence. With
        /// several conditions, each one has to be met.
        /// </summary>
        public static bool CheckReleaseConditions(BadgeModels models, QuestMaster quest) =>
            models
                .QuestMaster.GetQuestReleaseConditionMastersByCodes(quest.ReleaseConditionCodes)
                .All(condition => CheckReleaseCondition(models, quest, condition));

        /// <summary>A quest that is unlocked with items has a record once that is done.</summary>
        static bool CheckReleaseCondition(BadgeModels models, QuestMaster quest, QuestReleaseConditionMaster condition) =>
            condition.Kind
                is not (
                    (int)QuestReleaseConditionMaster.CONDITION_KIND.ITEM
                    or (int)QuestReleaseConditionMaster.CONDITION_KIND.NoItemConsumption
                )
            || models.Quest.GetQuestByCode(quest.Code) is not null;

        /// <summary>Returns whether the player can lift the cloud from a locked quest, which counts as something to do.</summary>
        static bool HasWhatOpens(BadgeModels models, QuestMaster quest) =>
            models
                .QuestMaster.GetQuestReleaseConditionMastersByCodes(quest.ReleaseConditionCodes)
                .All(condition => models.Item.GetItemByCode(condition.KindCode)?.Quantity >= condition.KindValue);

        /// <summary>
        /// Every test must hold, so quests of another type never count here. A quest still locked
        /// by items fails CheckReleaseConditions even if the player owns those items; only the
        /// daily check accepts that case through HasWhatOpens.
        /// </summary>
        public static bool OpenAndNotClearWithHard(BadgeModels models, string questCode) =>
            models.QuestMaster.GetQuestMaster(questCode) is { QuestType: QuestEnum.TYPE.Hard } quest
            && quest.CheckWithinPeriod(ServerTime.Now)
            && IsReleased(models, quest)
            && CheckReleaseConditions(models, quest)
            && !WasCleared(models, questCode);

        /// <summary>
        /// Keeps the Hard quests first, so a group without any is done before its lock is looked
        /// at. CanEnter is then asked once for the group, since a released quest is of no use while
        /// its group is closed.
        /// </summary>
        public static bool OpenAndNotClearWithGroup(BadgeModels models, string groupCode) =>
            models.QuestMaster.GetQuestMastersByGroupCode(groupCode).Where(quest => quest.QuestType == QuestEnum.TYPE.Hard).ToArray()
                is { Length: > 0 } quests
            && CanEnter(models, groupCode)
            && quests.Any(quest => OpenAndNotClearWithHard(models, quest.Code));

        /// <summary>Quests that open on a later day don't count, even if the group's list already shows them.</summary>
        public static bool OpenAndNotClearWithGroupAllQuest(BadgeModels models, string groupCode) =>
            models
                .QuestMaster.GetQuestMastersByGroupCode(groupCode)
                .Any(quest => quest.CheckWithinPeriod(ServerTime.Now) && OpenAndNotClear(models, quest.Code));

        /// <summary>
        /// Closed groups and those hidden from the list are dropped before their quests are read.
        /// An empty category code gives false.
        /// </summary>
        public static bool AnyOpenAndNotClearWithCategoryCode(BadgeModels models, string categoryCode) =>
            ListedGroups(models, categoryCode).Any(group => group.IsOpen && OpenAndNotClearWithGroup(models, group.Code));

        // --- daily quests

        public static bool ToDayOpenAndNotClearWithDailyQuest(BadgeModels models, QuestMaster? quest) =>
            quest is { TryLimitKind: QuestEnum.LIMIT_KIND.Daily }
            && quest.CheckWithinPeriod(ServerTime.Now)
            && IsReleased(models, quest)
            && (CheckReleaseConditions(models, quest) || HasWhatOpens(models, quest))
            && HasTriesToday(models, quest);

        /// <summary>
        /// A code without master data reaches the other overload as null, which its pattern
        /// rejects, so the answer is false.
        /// </summary>
        public static bool ToDayOpenAndNotClearWithDailyQuest(BadgeModels models, string questCode) =>
            ToDayOpenAndNotClearWithDailyQuest(models, models.QuestMaster.GetQuestMaster(questCode));

        /// <summary>
        /// One playable daily quest is enough, and an empty group gives false. Period, release and
        /// tries are tested for each quest by the overload that takes the master.
        /// </summary>
        public static bool ToDayOpenAndNotClearWithDailyQuestInGroup(BadgeModels models, string groupCode) =>
            models.QuestMaster.GetQuestMastersByGroupCode(groupCode).Any(quest => ToDayOpenAndNotClearWithDailyQuest(models, quest));

        /// <summary>
        /// Doesn't ask for group.IsOpen, unlike AnyOpenAndNotClearWithCategoryCode: whether a quest
        /// can be played is decided by the checks on the quest itself.
        /// </summary>
        public static bool ToDayOpenAndNotClearWithDailyQuestInCategory(BadgeModels models, string categoryCode) =>
            ListedGroups(models, categoryCode).Any(group => ToDayOpenAndNotClearWithDailyQuestInGroup(models, group.Code));

        /// <summary>
        /// Compares days only, so the hour of BeginningAt is dropped: a quest that begins at 18:00
        /// on the 10th passes during the whole game day of the 10th. The end of the period isn't
        /// looked at.
        /// </summary>
        public static bool HasBegunToday(QuestMaster quest) => DateOnly.FromDateTime(quest.BeginningAt) <= GameDay.Of(ServerTime.Now);

        /// <summary>Returns whether no challenge of the running events is left for today. Locked ones don't count.</summary>
        public static bool AllClearWithLimitWithEvent(BadgeModels models, string eventCode) =>
            !ChallengeGroups(models, eventCode)
                .SelectMany(groupCode => models.QuestMaster.GetQuestMastersByGroupCode(groupCode))
                .Any(quest => quest.QuestType == QuestEnum.TYPE.Challenge && ToDayOpenAndNotClearWithDailyQuest(models, quest));

        /// <summary>Returns whether no daily quest is left today in the stages reached on the maps of running adventures.</summary>
        public static bool ToDayOpenAndNotClearWithExChallenge(BadgeModels models, string eventCode) =>
            !ChallengeGroups(models, eventCode)
                .Select(groupCode => models.QuestMaster.GetQuestCategoryMasterByGroupCode(groupCode)?.Code)
                .OfType<string>()
                .Select(categoryCode => models.Quest.StageReached(models.QuestMaster.GetQuestGroupMastersByCategoryCode(categoryCode)))
                .SelectMany(stage => models.QuestMaster.GetQuestMastersByGroupCode(stage?.Code))
                .Any(quest =>
                    quest.TryLimitKind == QuestEnum.LIMIT_KIND.Daily
                    && HasBegunToday(quest)
                    && IsReleased(models, quest)
                    && HasTriesToday(models, quest)
                );

        /// <summary>
        /// Goes from the event code to its sections that aren't finished, then to their contents,
        /// and keeps those of kind Quest, whose KindCode is a quest group code. A group may come up
        /// twice, which doesn't matter to callers that end in Any.
        /// </summary>
        static IEnumerable<string> ChallengeGroups(BadgeModels models, string eventCode) =>
            Badge_Event
                .OpenSections(models, isFinished: false, eventCode)
                .SelectMany(section => Badge_Event.ContentsOf(models, section.EventCode))
                .Where(content => content.Kind == (int)EventContentsMaster.KIND.Quest)
                .Select(content => content.KindCode);

        // --- treasures for star missions

        public static bool AnyStarMissionWithGroupCode(BadgeModels models, string groupCode)
        {
            // The number of reward steps of the group. A group without achievement data counts as
            // 0 steps.
            var steps = models.QuestGroupAchievementMaster.GetQuestGroupAchievementMastersByQuestGroupCode(groupCode)?.Count ?? 0;
            // The number of missions in the whole group, whether completed or not.
            var total = models.QuestMaster.GetMissionCountByGroupCode(groupCode);
            // Without steps there is nothing to receive, and without missions nothing to earn.
            // Leaving here also keeps both zeros away from StarsFor.
            if (steps == 0 || total == 0)
                return false;
            // Adds up the completed missions of all quests in the group. A quest without a record
            // adds 0.
            var done = models
                .QuestMaster.GetQuestMastersByGroupCode(groupCode)
                .Sum(quest => models.Quest.GetQuestByCode(quest.Code)?.CompleteMissionCodes.Count ?? 0);
            // Stays null as long as no reward of this group was received, which the next line
            // turns into step 1.
            var received = models.QuestGroupAchievement.GetQuestGroupAchievement(groupCode)?.LatestReceivedAchievementCode;
            // Steps count from 1 and are received in order, so the one to look at follows the last
            // received. With Progress 2 received, next is 3; with nothing received it is 0 + 1 =
            // 1.
            var next = (models.QuestGroupAchievementMaster.GetQuestGroupAchievementMaster(received)?.Progress ?? 0) + 1;
            // With 3 steps and the last one received, next is 4, so the first test fails and
            // StarsFor isn't called for a step that doesn't exist. Otherwise the badge shows once
            // the completed missions reach the stars needed for that step.
            return next <= steps && done >= QuestGroupAchievementMaster.StarsFor(next, steps, total);
        }

        /// <summary>
        /// The category only matters if categoryCode is empty. With isFinished, closed groups count
        /// too, because rewards of an event that is over would otherwise be missed.
        /// </summary>
        public static bool AnyStarMissionWithCategoryCode(
            BadgeModels models,
            QuestEnum.CATEGORY category,
            string categoryCode = "",
            bool isFinished = false
        ) =>
            ListedGroups(models, CategoryCode(models, category, categoryCode))
                .Any(group => (isFinished || group.IsOpen) && AnyStarMissionWithGroupCode(models, group.Code));

        /// <summary>
        /// The treasure belongs to the group, so every quest of a group gives the same answer. An
        /// unknown quest code gives false.
        /// </summary>
        public static bool AnyStarMissionWithQuestCode(BadgeModels models, string questCode) =>
            models.QuestMaster.GetQuestMaster(questCode) is { } quest && AnyStarMissionWithGroupCode(models, quest.QuestGroupCode);

        /// <summary>
        /// Reads the groups straight from the master data and not through ListedGroups, so groups
        /// hidden from the list count here. Only the first category master of Main and of
        /// SecondaryMain is used.
        /// </summary>
        public static bool AnyStarMission(BadgeModels models) =>
            new[] { QuestEnum.CATEGORY.Main, QuestEnum.CATEGORY.SecondaryMain }
                .Select(category => CategoryCode(models, category, ""))
                .Where(static code => code.Length > 0)
                .SelectMany(code => models.QuestMaster.GetQuestGroupMastersByCategoryCode(code))
                .Any(group => group.IsOpen && AnyStarMissionWithGroupCode(models, group.Code));

        /// <summary>
        /// Takes at most one quest category per section, the first content of either kind, and
        /// OfType drops the sections without one. The content's KindCode is the category code, so
        /// Main is only a fallback. The flag isFinished acts twice: it selects the sections and
        /// lets closed groups count.
        /// </summary>
        public static bool AnyStarMissionWithEventCode(BadgeModels models, bool isFinished, string eventCode) =>
            Badge_Event
                .OpenSections(models, isFinished, eventCode)
                .Select(section =>
                    Badge_Event
                        .ContentsOf(models, section.EventCode)
                        .FirstOrDefault(content =>
                            content.Kind
                                is (int)EventContentsMaster.KIND.MapEventQuestCategory
                                    or (int)EventContentsMaster.KIND.QuestCategory
                        )
                )
                .OfType<EventContentsMaster>()
                .Any(content => AnyStarMissionWithCategoryCode(models, QuestEnum.CATEGORY.Main, content.KindCode, isFinished));

        // --- new chapters

        /// <param name="isShowReleaseCodeEmpty">Whether a chapter that was never locked counts as new too.</param>
        public static bool NewChapter(BadgeModels models, string groupCode, bool isShowReleaseCodeEmpty) =>
            !models.Seen.QuestGroupCodes.Contains(groupCode)
            && models.QuestMaster.GetQuestMastersByGroupCode(groupCode).FirstOrDefault() is { } first
            && (first.ReleaseQuestCode.Length == 0 ? isShowReleaseCodeEmpty : WasCleared(models, first.ReleaseQuestCode))
            && CanEnter(models, groupCode);

        /// <summary>
        /// The category is used only when categoryCode is empty. Groups hidden from the list never
        /// count as new chapters here, whatever NewChapter would say about them.
        /// </summary>
        public static bool AnyNewChapterWithCategoryCode(
            BadgeModels models,
            string categoryCode,
            bool isShowReleaseCodeEmpty,
            QuestEnum.CATEGORY category
        ) =>
            ListedGroups(models, CategoryCode(models, category, categoryCode))
                .Any(group => NewChapter(models, group.Code, isShowReleaseCodeEmpty));

        /// <summary>Clears the date of the last visit to the element quests if none of them is open.</summary>
        public static void SubQuestOpen(BadgeModels models)
        {
            // Includes groups that are hidden from the list. The array lets the test below use
            // both the length and the quests without running the query twice.
            var quests = models
                .QuestMaster.GetQuestGroupMastersByCategoryCode(CategoryCode(models, QuestEnum.CATEGORY.Element, ""))
                .SelectMany(group => models.QuestMaster.GetQuestMastersByGroupCode(group.Code))
                .ToArray();
            // The length is tested first because "none is open" is also true for an empty list;
            // without it, missing master data would clear the date. One released quest is enough
            // to keep the date, whatever its period.
            if (quests.Length > 0 && !quests.Any(quest => IsOpen(models, quest.Code)))
                models.Seen.SetLastDate(null);
        }

        // --- bosses

        public static bool EXBossQuestOpen(BadgeModels models) =>
            StageRewardsWait(
                models,
                models.QuestMaster.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.BossRevival).Select(c => c.Code)
            );

        /// <summary>
        /// An empty code means no category, so the master data isn't queried for it.
        /// </summary>
        public static bool EXBossQuestCategoryTab(BadgeModels models, string categoryCode) =>
            categoryCode.Length > 0 && StageRewardsWait(models, [categoryCode]);

        /// <summary>
        /// Walks from categories to groups to stages and stops at the first stage whose reward
        /// wasn't received. It looks at the receipt alone; the rule of the boss button adds its own
        /// condition that a configured quest is cleared.
        /// </summary>
        static bool StageRewardsWait(BadgeModels models, IEnumerable<string> categoryCodes) =>
            categoryCodes
                .SelectMany(code => models.QuestMaster.GetQuestGroupMastersByCategoryCode(code))
                .SelectMany(group => models.QuestStageMaster.GetQuestStageMastersByQuestGroupCode(group.Code))
                .Any(stage => !models.QuestStageReward.AlreadyQuestStageRewardReceived(stage.Code));
    }
}
