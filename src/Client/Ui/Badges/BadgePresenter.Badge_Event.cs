/*
 * Decides whether an event, the damage ranking or an all-out battle deserves a badge. Most rules
 * follow codes through the master data, from a section to its event's contents and from a
 * content's KindCode to a point list or a battle, and then ask for the player's progress.
 * Badge_AllOutBattle reuses the lookups of Badge_Event. The rules store nothing, and missing lists
 * count as empty, so missing data gives no badge.
 */
using Tarvo.Model;

namespace Tarvo.Presenter;

public sealed partial class BadgePresenter
{
    /// <summary>Checks events for rewards to collect, first visits and attempts that are left.</summary>
    internal static class Badge_Event
    {
        /// <param name="isFinished">Whether to return events that only show their results, rather than those that can be played.</param>
        /// <param name="eventCode">Empty for every event.</param>
        public static IEnumerable<EventSectionMaster> OpenSections(BadgeModels models, bool isFinished, string eventCode) =>
            Of(models.EventMaster.GetNowOpenEventSectionMasters(), isFinished)
                .Where(section => eventCode.Length == 0 || section.EventCode == eventCode);

        /// <summary>
        /// Keeps the sections of one kind. A null list gives an empty result.
        /// </summary>
        static IEnumerable<EventSectionMaster> Of(IEnumerable<EventSectionMaster>? sections, bool isFinished)
        {
            var kind = isFinished ? EventSectionMaster.KIND.Display : EventSectionMaster.KIND.Challenge;
            return (sections ?? []).Where(section => section.Kind == (int)kind);
        }

        /// <summary>
        /// An empty code has no contents here, although it stands for every event in OpenSections.
        /// </summary>
        public static IReadOnlyList<EventContentsMaster> ContentsOf(BadgeModels models, string eventCode) =>
            eventCode.Length == 0 ? [] : models.EventMaster.GetEventContentsMastersByEventCode(eventCode) ?? [];

        /// <summary>
        /// Without a code, this starts from the sections that are open now; with one, from the
        /// sections listed for that event. A single due reward is enough, and the search stops
        /// there.
        /// </summary>
        public static bool NotReceivedReward(BadgeModels models, bool isFinished, string eventCode) =>
            (
                eventCode.Length == 0
                    ? OpenSections(models, isFinished, "")
                    : Of(models.EventMaster.GetEventSectionMastersByEventCode(eventCode), isFinished)
            )
                .SelectMany(section => ContentsOf(models, section.EventCode))
                .SelectMany(content => models.ContentsPointMaster.GetContentsPointMasterByKindCode(content.KindCode) ?? [])
                .Any(point => models.ContentsPointSteps.IsRewardDue(point.Code));

        /// <summary>
        /// With an empty code, one open event that the player hasn't entered is enough.
        /// </summary>
        public static bool IsFirstEnterEvent(BadgeModels models, string eventCode) =>
            OpenSections(models, false, eventCode).Any(section => !models.EntryEvents.IsEventContains(section.EventCode));

        /// <summary>Returns whether a daily quest on an event's map can be played today.</summary>
        public static bool ToDayOpenAndNotClearWithExChallenge(BadgeModels models, string questCode) =>
            models.QuestMaster.GetQuestMaster(questCode) is { TryLimitKind: QuestEnum.LIMIT_KIND.Daily } quest
            && Badge_ForQuest.HasBegunToday(quest)
            && quest.EndAt >= ServerTime.Now
            && Badge_ForQuest.IsReleased(models, quest)
            && Badge_ForQuest.HasTriesToday(models, quest);

        /// <summary>Returns whether the player has attempts left today in an all-out battle.</summary>
        public static bool AllOutBattleChallengeCount(BadgeModels models, string eventCode)
        {
            // Sections of the same event share its code, so for a given event the first is enough.
            // Without a code, the events are tried until one has attempts left.
            var events = OpenSections(models, false, eventCode).Select(section => section.EventCode);
            return (eventCode.Length > 0 ? events.Take(1) : events).Any(HasTries);

            // Each lookup supplies the code for the next: event, content, battle, setting. If one
            // finds nothing, no attempts count as left. With a daily limit of 3, a count of 2
            // gives true and 3 gives false.
            bool HasTries(string code) =>
                models.AllOutBattle.GetCurrentAllOutBattle is { } today
                && models.EventMaster.GetEventMaster(code) is { Kind: EventMaster.EVENT_TYPE.allOutBattle }
                && ContentsOf(models, code).FirstOrDefault(content => content.Kind == (int)EventContentsMaster.KIND.AllOutBattle)
                    is { } content
                && models.AllOutBattleMaster.GetAllOutBattleMasterByCode(content.KindCode) is { } battle
                && models.AllOutBattleMaster.GetAllOutBattleSettingMasterByCode(battle.AllOutBattleSettingCode) is { } setting
                && today.DailyChallengeCount < setting.DailyChallengeCount;
        }
    }

    /// <summary>
    /// A null from IsRewardTaken means that no step is reached, and such lists are passed over. The
    /// values null, false, true give a badge, while null, true, false give none because the true
    /// comes first. If all are null, the comparison with false fails and there is no badge either.
    /// </summary>
    internal static class Badge_DamageRanking
    {
        /// <summary>Only the first reward list in which the player has reached a step counts.</summary>
        public static bool NotReceivedReward(BadgeModels models) =>
            models.RegularMaster.GetOpenRegularMasterForDamageRanking() is { } ranking
            && (models.RegularMaster.GetRegularContentsMastersByRegularCode(ranking.Code) ?? [])
                .Where(content => models.ContentsPointMaster.GetContentsPointMaster(content.KindCode) is not null)
                .Select(content => models.ContentsPointSteps.IsRewardTaken(content.KindCode))
                .FirstOrDefault(static isTaken => isTaken is not null) == false;
    }

    /// <summary>
    /// Joins the point codes of events with those of the regular battle outside events. The latter
    /// is left out for finished events, and codes without a point list are dropped before rewards
    /// are checked.
    /// </summary>
    internal static class Badge_AllOutBattle
    {
        /// <param name="code">The code of an event, or of the battle that belongs to none; empty for every battle.</param>
        public static bool NotReceivedReward(BadgeModels models, bool isFinished, string code) =>
            Badge_Event
                .OpenSections(models, isFinished, code)
                .SelectMany(section => Badge_Event.ContentsOf(models, section.EventCode))
                .Select(static content => content.KindCode)
                .Concat(isFinished ? [] : RegularContentCodes(models, code))
                .Any(pointCode =>
                    models.ContentsPointMaster.GetContentsPointMaster(pointCode) is not null
                    && models.ContentsPointSteps.IsRewardDue(pointCode)
                );

        /// <summary>
        /// Returns codes only if a regular battle is open and the given code is empty or its own.
        /// An event's code therefore doesn't bring in the regular battle's rewards.
        /// </summary>
        static IEnumerable<string> RegularContentCodes(BadgeModels models, string code) =>
            models.RegularMaster.GetNowOpenRegularMaster(RegularMaster.KIND.AllOutBattle) is { } regular
            && (code.Length == 0 || code == regular.Code)
                ? (models.RegularMaster.GetRegularContentsMastersByRegularCode(regular.Code) ?? []).Select(static row => row.KindCode)
                : [];

        /// <summary>
        /// An empty code gives false without asking the model.
        /// </summary>
        public static bool NotReceivedRewardFromKind(BadgeModels models, string pointMasterCode) =>
            pointMasterCode.Length > 0 && models.ContentsPointSteps.IsRewardDue(pointMasterCode);
    }
}
