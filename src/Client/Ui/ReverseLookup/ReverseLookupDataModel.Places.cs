/*
 * Finds where an item can be had in quests, star mission treasures and boss stages, and adds a row
 * for each place to a shared list. AddQuests, AddStarMissions and AddStages work alike: they look
 * up the infos for the item code, bind each to its master data, drop what is incomplete or already
 * used up, and put available places first in a public property. The rows are then built from that
 * property, so both have the same order. AddQuests appends its rows, while the other two merge
 * theirs through Place.
 */
using Tarvo.Data.Shared;

namespace Tarvo.Model;

// The places in quests. Those without master data are left out.
public sealed partial class ReverseLookupDataModel
{
    /// <summary>A quest that gives the item.</summary>
    /// <param name="DTO">Null while the quest has never been opened.</param>
    public sealed record QuestInfoBinder(
        QuestDTO? DTO,
        QuestMaster QuestMaster,
        QuestGroupMaster QuestGroupMaster,
        QuestCategoryMaster QuestCategoryMaster,
        bool IsFirstTimeOnly
    )
    {
        /// <summary>
        /// Bind sets these three flags. IsRelease covers the dates and the quest's own conditions;
        /// IsActive also needs a released group and a try left, so it is never true without
        /// IsRelease.
        /// </summary>
        public bool IsRelease { get; init; }
        public bool IsActive { get; init; }
        public bool WithInEventPeriod { get; init; }
        /// <summary>
        /// A quest without a record counts as not cleared, just like one with a record and zero
        /// clears.
        /// </summary>
        public bool NotClear => DTO is null or { TotalClearCount: 0 };
        public bool IsNoLimitQuest => QuestMaster.TryLimitCount == 0;

        /// <summary>Whether the number of attempts is limited for good.</summary>
        public bool IsNoResetQuest => QuestMaster is { TryLimitKind: QuestEnum.LIMIT_KIND.Default, TryLimitCount: > 0 };

        /// <summary>Whether the number of attempts is limited per day.</summary>
        public bool IsResetQuest => QuestMaster is { TryLimitKind: QuestEnum.LIMIT_KIND.Daily, TryLimitCount: > 0 };

        /// <summary>
        /// Only a result of exactly 0 means that no try is left.
        /// </summary>
        internal bool HasTries => QuestMaster.TriesLeft(DTO) is not 0;

        /// <summary>Whether the player can no longer get the item here.</summary>
        internal bool IsUsedUp => IsNoLimitQuest ? IsFirstTimeOnly && !NotClear : !HasTries;
    }

    /// <summary>A treasure for star missions that contains the item.</summary>
    public sealed record QuestGroupAchievementInfoBinder(
        QuestMaster QuestMaster,
        QuestGroupMaster QuestGroupMaster,
        QuestCategoryMaster QuestCategoryMaster,
        QuestGroupAchievementMaster TargetAchievementMaster,
        QuestGroupAchievementMaster? ReceivedAchievementMaster
    )
    {
        public bool IsActive { get; init; }
        /// <summary>
        /// With nothing received, the comparison with null gives false and the treasure stays. If
        /// the step with progress 2 was received, targets 1 and 2 are done, but 3 is still to be
        /// had.
        /// </summary>
        public bool CanNotReceivedReward => ReceivedAchievementMaster?.Progress >= TargetAchievementMaster.Progress;
    }

    /// <summary>A boss whose defeat gives the item.</summary>
    public sealed record QuestStageRewardInfoBinder(
        QuestMaster QuestMaster,
        QuestStageMaster QuestStageMaster,
        QuestGroupMaster QuestGroupMaster
    )
    {
        public bool IsActive { get; init; }
    }

    public IReadOnlyList<QuestInfoBinder> QuestInfoBinders { get; private set; } = [];
    public IReadOnlyList<QuestGroupAchievementInfoBinder> QuestGroupAchievementInfoBinders { get; private set; } = [];
    public IReadOnlyList<QuestStageRewardInfoBinder> QuestStageRewardInfoBinders { get; private set; } = [];

    bool WasCleared(string questCode) => _questModel.GetQuestByCode(questCode) is { TotalClearCount: >= 1 };

    bool IsReleased(QuestGroupMaster group) => _questModel.IsQuestGroupReleaseWithConditionMessage(group, true).Released;

    /// <summary>
    /// A stage that is missing or names no earlier stage is free. Otherwise the reward of the named
    /// stage must have been received.
    /// </summary>
    bool IsStageReleased(QuestStageMaster? stage) =>
        stage is null or { ReleaseQuestStageCode.Length: 0 }
        || _questStageRewardModel.AlreadyQuestStageRewardReceived(stage.ReleaseQuestStageCode);

    static bool IsStory(QuestCategoryMaster category) => category.IsMainQuestCategory;

    static string NameOf(QuestGroupMaster group, QuestCategoryMaster category) =>
        category.Category == QuestEnum.CATEGORY.Recollection ? group.Title : group.ChapterTitle;

    /// <summary>Puts available places before unavailable ones.</summary>
    static void Place(List<ReverseLookupInfoViewData> rows, IEnumerable<ReverseLookupInfoViewData> more)
    {
        // The index of the first unavailable row, or -1 if there is none, in which case everything
        // is appended. Each insertion moves it on by one, so new rows keep their order: A, x
        // merged with B, C (x unavailable) inserts at 1, then at 2, and gives A, B, C, x.
        var at = rows.FindIndex(static row => !row.IsActive);
        foreach (var row in more)
            if (row.IsActive && at >= 1)
                rows.Insert(at++, row);
            else
                rows.Add(row);
    }

    // --- quests

    void AddQuests(List<ReverseLookupInfoViewData> rows, string itemCode)
    {
        if (_reverseLookupMasterModel.GetQuestInfoMastersByItemCode(itemCode) is not { Count: > 0 } infos)
            return;
        // Bind gives null where master data is missing, and OfType drops it. The sort is stable,
        // so places of one category keep the order of the infos.
        var places = infos
            .Select(Bind)
            .OfType<QuestInfoBinder>()
            .Where(static place => !place.IsUsedUp)
            .OrderBy(static place => place.QuestCategoryMaster.Category)
            .ToArray();
        // Splitting keeps the order by category within each half. An unavailable place is listed
        // only if its group is open and, for events, the quest is within its period; otherwise it
        // vanishes.
        QuestInfoBinders =
        [
            .. places.Where(static place => place.IsActive),
            .. places.Where(static place => place is { IsActive: false, WithInEventPeriod: true, QuestGroupMaster.IsOpen: true }),
        ];
        rows.AddRange(
            QuestInfoBinders.Select(static place =>
            {
                var (group, category) = (place.QuestGroupMaster, place.QuestCategoryMaster);
                // A story quest reads 【category title + chapter title】quest title; other
                // categories leave out the category title.
                var name = $"【{(IsStory(category) ? category.Title : "")}{NameOf(group, category)}】{place.QuestMaster.Title}";
                return Row(PLACE_KIND.QUEST, name, place.QuestMaster.Code, place.IsActive, place.NotClear);
            })
        );
    }

    QuestInfoBinder? Bind(ReverseLookupQuestInfoMaster info)
    {
        if (
            _questMasterModel.GetQuestMaster(info.Code) is not { } quest
            || _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode) is not { } group
            || _questMasterModel.GetQuestCategoryMaster(group.CategoryCode) is not { } category
        )
            return null;
        // Created before its flags are known, because IsReleased and HasTries work on the binder.
        // The flags are still false at this point, so IsReleased must not read them.
        var place = new QuestInfoBinder(_questModel.GetQuestByCode(quest.Code), quest, group, category, info.IsFirstClear);
        var isOpen = group.IsOpen && quest.CheckWithinPeriod(ServerTime.Now);
        var isRelease = isOpen && IsReleased(place);
        // Outside its period, an event quest gets three false flags and is left out of the list. A
        // quest of another category keeps WithInEventPeriod true, so it still appears as
        // unavailable while its group is open.
        return place with
        {
            WithInEventPeriod = isOpen || category.Category != QuestEnum.CATEGORY.Event,
            IsRelease = isRelease,
            IsActive = isRelease && IsReleased(group) && place.HasTries,
        };
    }

    /// <summary>
    /// Checks the quest's own conditions in turn: the quest required before it, for BossRevival
    /// also the configured quest and the earlier stage, and last the items. Without a record, a
    /// single condition of either item kind keeps it locked; other kinds are not looked at here.
    /// </summary>
    bool IsReleased(QuestInfoBinder place)
    {
        var quest = place.QuestMaster;
        if (!_questModel.IsReleasedBy(quest.ReleaseQuestCode))
            return false;
        if (place.QuestCategoryMaster.Category == QuestEnum.CATEGORY.BossRevival)
        {
            var first = ApplicationConfig.Config.EXBossQuestReleaseRequiredQuestCode;
            if (!_questModel.IsReleasedBy(first) || !IsStageReleased(_questStageMasterModel.GetQuestStageMasterByQuestCode(quest.Code)))
                return false;
        }
        // Keys and other items unlock a quest only once. After that, it has a record.
        return place.DTO is not null
            || !_questMasterModel
                .GetQuestReleaseConditionMastersByCodes(quest.ReleaseConditionCodes)
                .Any(static condition =>
                    (QuestReleaseConditionMaster.CONDITION_KIND)condition.Kind
                        is QuestReleaseConditionMaster.CONDITION_KIND.ITEM
                            or QuestReleaseConditionMaster.CONDITION_KIND.NoItemConsumption
                );
    }

    // --- treasures for star missions

    void AddStarMissions(List<ReverseLookupInfoViewData> rows, string itemCode)
    {
        if (_reverseLookupMasterModel.GetQuestGroupAchievementInfoMastersByItemCode(itemCode) is not { Count: > 0 } infos)
            return;
        var places = infos
            .Select(Bind)
            .OfType<QuestGroupAchievementInfoBinder>()
            .Where(place => !place.CanNotReceivedReward && !IsLeftBehind(place.QuestGroupMaster))
            .ToArray();
        // Unlike quests, unavailable treasures need only an open group to be listed.
        QuestGroupAchievementInfoBinders =
        [
            .. places.Where(static place => place.IsActive),
            .. places.Where(static place => place is { IsActive: false, QuestGroupMaster.IsOpen: true }),
        ];
        Place(
            rows,
            QuestGroupAchievementInfoBinders.Select(place =>
            {
                var (group, category) = (place.QuestGroupMaster, place.QuestCategoryMaster);
                var isNamed = IsStory(category) || category.Category == QuestEnum.CATEGORY.Recollection;
                // Can't be null here: Bind has already found the target among the steps of this
                // group.
                var steps = _questGroupAchievementMasterModel.GetQuestGroupAchievementMastersByQuestGroupCode(group.Code)!.Count;
                var stars = QuestGroupAchievementMaster.StarsFor(
                    place.TargetAchievementMaster.Progress,
                    steps,
                    _questMasterModel.GetMissionCountByGroupCode(group.Code)
                );
                var name = $"{(isNamed ? category.Title + "　" : "")}{NameOf(group, category)}　スターミッション★{stars}を達成";
                return Row(PLACE_KIND.STAR, name, place.QuestMaster.Code, place.IsActive);
            })
        );
    }

    /// <summary>Whether it is an earlier stage of an adventure. Its map no longer opens, and the server sends its treasures.</summary>
    bool IsLeftBehind(QuestGroupMaster group) =>
        _eventMasterModel.GetEventContentsMasterByKindCode(group.CategoryCode) is { } content
        && _eventMasterModel.GetEventMaster(content.EventCode) is { Kind: EventMaster.EVENT_TYPE.adventure }
        && _questModel.StageReached(_questMasterModel.GetQuestGroupMastersByCategoryCode(group.CategoryCode))?.SortOrder > group.SortOrder;

    /// <summary>
    /// The first quest stands for the whole group: its code goes into the row, and the quest
    /// required before it helps decide whether the place is available. A group without quests or an
    /// unknown step gives null.
    /// </summary>
    QuestGroupAchievementInfoBinder? Bind(ReverseLookupQuestGroupAchievementInfoMaster info)
    {
        var steps = _questGroupAchievementMasterModel.GetQuestGroupAchievementMastersByQuestGroupCode(info.QuestGroupCode) ?? [];
        if (
            steps.FirstOrDefault(step => step.Code == info.QuestGroupAchievementCode) is not { } target
            || _questMasterModel.GetQuestGroupMaster(info.QuestGroupCode) is not { } group
            || _questMasterModel.GetQuestCategoryMaster(group.CategoryCode) is not { } category
            || _questMasterModel.GetQuestMastersByGroupCode(group.Code) is not [{ } first, ..]
        )
            return null;
        // Without a record the code is null and matches no step, so the treasure counts as not
        // received.
        var received = _questGroupAchievementModel.GetQuestGroupAchievement(group.Code)?.LatestReceivedAchievementCode;
        return new(first, group, category, target, steps.FirstOrDefault(step => step.Code == received))
        {
            IsActive = IsReleased(group) && _questModel.IsReleasedBy(first.ReleaseQuestCode),
        };
    }

    // --- bosses

    void AddStages(List<ReverseLookupInfoViewData> rows, string itemCode)
    {
        if (_reverseLookupMasterModel.GetQuestStageRewardInfoMastersByItemCode(itemCode) is not { Count: > 0 } infos)
            return;
        // Read once, since the same configured quest opens all the bosses.
        var isOpen = WasCleared(ApplicationConfig.Config.EXBossQuestReleaseRequiredQuestCode);
        // A single reward record for the stage is enough to drop it, as the reward has then been
        // received.
        var places = infos
            .Where(info => _questStageRewardModel.GetQuestStageRewards(info.QuestStageCode).Count == 0)
            .Select(info => Bind(info, isOpen))
            .OfType<QuestStageRewardInfoBinder>()
            .ToArray();
        // False sorts before true, so available bosses come first. Unavailable ones all stay,
        // without a check of dates.
        QuestStageRewardInfoBinders = [.. places.OrderBy(static place => !place.IsActive)];
        Place(
            rows,
            QuestStageRewardInfoBinders.Select(static place =>
                Row(
                    PLACE_KIND.EXBossQuest,
                    $"{place.QuestGroupMaster.Title} {place.QuestStageMaster.Title}をクリア",
                    place.QuestStageMaster.Code,
                    place.IsActive
                )
            )
        );
    }

    /// <summary>
    /// Here the row later uses the code of the stage, not of the quest. The group's first quest is
    /// only kept in the binder, but without one the boss is left out.
    /// </summary>
    QuestStageRewardInfoBinder? Bind(ReverseLookupQuestStageRewardInfoMaster info, bool isOpen) =>
        _questStageMasterModel.GetQuestStageMaster(info.QuestStageCode) is { } stage
        && _questMasterModel.GetQuestGroupMaster(stage.QuestGroupCode) is { } group
        && _questMasterModel.GetQuestMastersByGroupCode(group.Code) is [{ } first, ..]
            ? new(first, stage, group) { IsActive = isOpen && IsStageReleased(stage) }
            : null;
}
