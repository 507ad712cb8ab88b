using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Which quests a player may go on, and how often.</summary>
static class Quests
{
    /// <summary>What is known of each quest that was ever opened, of closed fairs too; daily counts are those of today.</summary>
    public static List<QuestDTO> QuestRecords(this Call call)
    {
        var section = call.State.Get<QuestsSection>();
        if (section.Day == call.Moment.GameDay())
            return section.Quests;
        foreach (var quest in section.Quests)
        {
            quest.DailyClearCount = Turn(quest.QuestCode, quest.DailyClearCount);
            quest.DailySkipCount = Turn(quest.QuestCode + " skips", quest.DailySkipCount);
        }

        section.Day = call.Moment.GameDay();
        return section.Quests;

        // Keeps the count of the day that the records were of, and finds today's.
        int Turn(string what, int count)
        {
            if (count > 0)
                call.Tallies[what, section.Day.Text()] = count;
            return call.Tallies[what, call.Today];
        }
    }

    public static bool HasWon(this Call call, string questCode) =>
        call.QuestRecords().Exists(quest => quest.QuestCode == questCode && quest.TotalClearCount > 0);

    /// <summary>Opens every quest whose time and turn have come.</summary>
    public static void ReleaseQuests(this Call call)
    {
        call.TurnToFairs();
        var known = call.QuestRecords().ToDictionary(quest => quest.QuestCode);
        foreach (var row in call.World.Rows<QuestMaster>())
        {
            var isNext =
                row.ReleaseQuestCode.Length == 0 || known.TryGetValue(row.ReleaseQuestCode, out var before) && before.TotalClearCount > 0;
            if (isNext && !known.ContainsKey(row.Code) && !IsOpenedByPlayer(call, row) && IsOn(call, row))
                known.Add(row.Code, call.OpenQuest(row));
        }
    }

    static bool IsOpenedByPlayer(Call call, QuestMaster row) =>
        row.ReleaseConditionCodesText.Length > 0 || call.World.Find<StageGate>(row.Code) != null;

    /// <summary>Each time of a fair is played from its first quest, and has stars and lanterns of its own.</summary>
    static void TurnToFairs(this Call call)
    {
        var section = call.State.Get<QuestsSection>();
        foreach (var fair in Fairs.All.Where(fair => fair.HasCoin))
        {
            if (
                call.World.Find<QuestCategoryMaster>(Fairs.CategoryOf(fair.Code)) is not { } category
                || !call.Moment.IsWithin(category.BeginningAtText, "")
                || section.FairsBegan.GetValueOrDefault(fair.Code) == category.BeginningAtText
            )
                continue;
            var times = call.State.Get<FairsSection>().Times;
            if (section.FairsBegan.TryGetValue(fair.Code, out var last))
                times[fair.Code, last] = section.TakeFair(call.World, fair);
            section.FairsBegan[fair.Code] = category.BeginningAtText;
            if (times[fair.Code, category.BeginningAtText] is not { } known)
                continue;
            var lastID = section.Quests.Select(quest => quest.ID).DefaultIfEmpty().Max();
            known.Quests.ForEach(quest => quest.ID = ++lastID);
            section.Quests.AddRange(known.Quests);
            section.GroupAchievements.AddRange(known.GroupAchievements);
            section.RevisedStatuses.AddRange(known.RevisedStatuses);
        }
    }

    /// <summary>Takes all that belongs to a fair off the lists. The quests of one without stages are there at any time.</summary>
    public static FairsSection.Fair TakeFair(this QuestsSection section, GameWorld world, Fairs.Fair fair)
    {
        var groups = world
            .Of<QuestGroupMaster>(row => row.CategoryCode, Fairs.CategoryOf(fair.Code))
            .Where(_ => fair.Stages.Length > 0)
            .Select(row => row.Code)
            .ToHashSet();
        return new()
        {
            Quests = Take(section.Quests, quest => groups.Contains(world.Find<QuestMaster>(quest.QuestCode)?.QuestGroupCode ?? "")),
            GroupAchievements = Take(section.GroupAchievements, boxes => groups.Contains(boxes.QuestGroupCode)),
            RevisedStatuses = Take(section.RevisedStatuses, status => status.QuestRevisedStatusCode == CharmContent.StatusOf(fair.Code)),
        };

        static List<T> Take<T>(List<T> list, Predicate<T> isOfFair)
        {
            var taken = list.FindAll(isOfFair);
            list.RemoveAll(isOfFair);
            return taken;
        }
    }

    public static QuestDTO OpenQuest(this Call call, QuestMaster row)
    {
        var quests = call.QuestRecords();
        var quest = new QuestDTO
        {
            ID = quests.Select(known => known.ID).DefaultIfEmpty().Max() + 1,
            PlayerID = call.State.ID,
            QuestCode = row.Code,
        };
        quests.Add(quest);
        call.User.Changed("quests", quest);
        return quest;
    }

    /// <summary>The player's record of a quest that may be played so many times more today; otherwise the call is refused.</summary>
    public static QuestDTO QuestToPlay(this Call call, QuestMaster row, int times = 1)
    {
        var quest = call.QuestRecords().Find(quest => quest.QuestCode == row.Code);
        Refusal.Unless(quest != null && IsStageOpen(call, row) && HoldsKeys(call, row), "このクエストはまだ解放されていません。");
        Refusal.Unless(IsOn(call, row), "このクエストは開催期間外です。");
        var left = row.TriesLeft(quest);

        // A battle under way is counted only at its end, and may still be won.
        if (call.State.Get<BattlesSection>() is { BattleID: not 0 } battle && battle.QuestCode == row.Code)
            left--;
        Refusal.Unless(left is null || times <= left, "本日の回数上限に達しています。");
        return quest;
    }

    /// <summary>Notes how far the player has come in the main story. Other quests don't count for it.</summary>
    public static void GoOnInMainStory(this Call call, QuestMaster row)
    {
        if (row.QuestType != QuestEnum.TYPE.Main || call.World.CategoryOf(row)?.IsMainQuestCategory != true)
            return;
        call.State.Get<PlayerSection>().LastMainQuestCode = row.Code;
        call.Touch("player");
    }

    /// <summary>Takes what a quest costs.</summary>
    public static void ChargeQuest(this Call call, QuestMaster row, int times)
    {
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, row.Code))
            call.Charge(cost.ItemCode, (long)cost.ItemAmount * times);
    }

    /// <summary>Lets missions count the stamina that a quest took. A battle does so at its end: one that never took place is paid back.</summary>
    public static void CountStamina(this Call call, QuestMaster row, int times)
    {
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, row.Code))
            if (cost.ItemCode == Codes.Stamina && cost.ItemAmount > 0)
                call.Happened(MissionEnum.KIND.UseStamina, (long)cost.ItemAmount * times);
    }

    /// <summary>Whether the player may pay more for special points that gather faster.</summary>
    public static bool AllowsQuestBuff(this GameWorld world, QuestMaster quest) =>
        quest.QuestType == QuestEnum.TYPE.Main && world.CategoryOf(quest)?.Code == ChapterContent.CategoryCode;

    public static QuestCategoryMaster? CategoryOf(this GameWorld world, QuestMaster quest) =>
        world.Find<QuestGroupMaster>(quest.QuestGroupCode) is { } group ? world.Find<QuestCategoryMaster>(group.CategoryCode) : null;

    /// <summary>What charms add to the units in this quest now, or nothing.</summary>
    public static QuestRevisedStatusDTO? RevisedStatusIn(this Call call, QuestMaster quest)
    {
        var category = call.World.CategoryOf(quest)?.Code;
        return call
            .State.Get<QuestsSection>()
            .RevisedStatuses.Find(status =>
                call.World.Find<QuestRevisedStatusMaster>(status.QuestRevisedStatusCode) is { } row
                && row.QuestCategoryCode == category
                && row.IsActive(call.Moment.DateTime)
            );
    }

    public static bool IsOn(this Call call, QuestMaster row) =>
        call.Moment.IsWithin(row.BeginningAtText, row.EndAtText)
        && (
            call.World.Find<QuestGroupMaster>(row.QuestGroupCode) is not { } group
            || call.Moment.IsWithin(group.BeginningAtText, group.EndAtText)
        );

    /// <summary>A group may want items to be held.</summary>
    static bool HoldsKeys(Call call, QuestMaster row) =>
        call
            .World.Of<QuestGroupReleaseConditionMaster>(condition => condition.QuestGroupCode, row.QuestGroupCode)
            .Where(condition => condition.Kind == (int)QuestGroupReleaseConditionMaster.CONDITION_KIND.NoItemConsumption)
            .All(condition => call.Owned(condition.KindCode) >= condition.KindValue);

    /// <summary>The quests of a stage wait until the treasure of the one before it has been taken.</summary>
    static bool IsStageOpen(Call call, QuestMaster row) =>
        call
            .World.Of<QuestStageContentMaster>(content => content.QuestCode, row.Code)
            .Select(content => call.World.Find<QuestStageMaster>(content.QuestStageCode)?.ReleaseQuestStageCode ?? "")
            .All(before =>
                before.Length == 0 || call.State.Get<QuestsSection>().StageRewards.Exists(taken => taken.QuestStageCode == before)
            );
}
