using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Which quests a player may play, and how often.</summary>
static class Quests
{
    /// <summary>The records of all quests that have been opened; for a fair's quests, since it began.</summary>
    public static IEnumerable<QuestDTO> QuestRecords(this Call call) =>
        call.World.Rows<QuestMaster>().Select(call.RecordOf).OfType<QuestDTO>();

    /// <summary>The player's record of a quest, with today's counts; null if the quest has never been open.</summary>
    public static QuestDTO? RecordOf(this Call call, QuestMaster row)
    {
        var record = call.State.Get<QuestsSection>().Records[row.Code, QuestsSection.BeginOf(call.World, row.QuestGroupCode)];
        record?.DailyClearCount = call.Tallies[row.Code, call.Today];
        record?.DailySkipCount = call.Tallies[SkipsOf(row.Code), call.Today];
        return record;
    }

    /// <summary>Records a victory, fought or skipped.</summary>
    public static void CountWin(this Call call, QuestDTO record)
    {
        record.TotalClearCount++;
        record.DailyClearCount = ++call.Tallies[record.QuestCode, call.Today];
    }

    public static void CountSkips(this Call call, QuestDTO record, int count) =>
        record.DailySkipCount = call.Tallies[SkipsOf(record.QuestCode), call.Today] += count;

    static string SkipsOf(string questCode) => questCode + " skips";

    public static bool HasWon(this Call call, string questCode) =>
        call.World.Find<QuestMaster>(questCode) is { } row && call.RecordOf(row) is { TotalClearCount: > 0 };

    /// <summary>Like <see cref="HasWon"/>, but for a fair's quests in any of its periods.</summary>
    public static bool HasEverWon(this Call call, string questCode) =>
        call.State.Get<QuestsSection>().Records.GetValueOrDefault(questCode)?.Values.Any(record => record.TotalClearCount > 0) == true;

    /// <summary>Opens every quest whose period has begun and whose previous quest is won.</summary>
    public static void ReleaseQuests(this Call call)
    {
        foreach (var row in call.World.Rows<QuestMaster>())
            if (
                call.RecordOf(row) == null
                && (row.ReleaseQuestCode.Length == 0 || call.HasWon(row.ReleaseQuestCode))
                && !IsOpenedByPlayer(call, row)
                && IsOn(call, row)
            )
                call.OpenQuest(row);
    }

    static bool IsOpenedByPlayer(Call call, QuestMaster row) =>
        row.ReleaseConditionCodesText.Length > 0 || call.World.Find<StageGate>(row.Code) != null;

    public static QuestDTO OpenQuest(this Call call, QuestMaster row)
    {
        var quest = call.State.OpenQuest(call.World, row);
        call.User.Changed("quests", quest);
        return quest;
    }

    /// <summary>Adds a quest to the player's list.</summary>
    public static QuestDTO OpenQuest(this PlayerState player, GameWorld world, QuestMaster row) =>
        player.Get<QuestsSection>().Records[row.Code, QuestsSection.BeginOf(world, row.QuestGroupCode)] ??= new()
        {
            ID = row.ID,
            PlayerID = player.ID,
            QuestCode = row.Code,
        };

    /// <summary>The player's record of a quest. Refuses the call if the quest can't be played this many more times today.</summary>
    public static QuestDTO QuestToPlay(this Call call, QuestMaster row, int times = 1)
    {
        var quest = call.RecordOf(row);
        Refusal.Unless(quest != null && IsStageOpen(call, row) && HoldsKeys(call, row), "このクエストはまだ解放されていません。");
        Refusal.Unless(IsOn(call, row), "このクエストは開催期間外です。");
        var left = row.TriesLeft(quest);

        // The present battle is counted only at its end, and may still be won.
        if (call.State.Get<BattlesSection>() is { BattleID: not 0 } battle && battle.QuestCode == row.Code)
            left--;
        Refusal.Unless(left is null || times <= left, "本日の回数上限に達しています。");
        return quest;
    }

    /// <summary>Records the player's progress in the main story. Other quests don't count for it.</summary>
    public static void GoOnInMainStory(this Call call, QuestMaster row)
    {
        if (row.QuestType != QuestEnum.TYPE.Main || call.World.CategoryOf(row)?.IsMainQuestCategory != true)
            return;
        call.State.Get<PlayerSection>().LastMainQuestCode = row.Code;
        call.Touch("player");
    }

    /// <summary>Charges what a quest costs.</summary>
    public static void ChargeQuest(this Call call, QuestMaster row, int times)
    {
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, row.Code))
            call.Charge(cost.ItemCode, (long)cost.ItemAmount * times);
    }

    /// <summary>Refunds what a quest has cost, as if it had never been charged.</summary>
    public static void PayBackQuest(this Call call, QuestMaster row, int times)
    {
        var player = call.State.Get<PlayerSection>();
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, row.Code))
            if (cost.ItemCode == Codes.Stamina)
                // Stamina that has recovered since then must still stop at the natural limit.
                player.AddStamina(cost.ItemAmount * times, player.StaminaSince);
            else
                call.GrantQuietly(cost.ItemCode, cost.ItemAmount * times);
    }

    /// <summary>Lets missions count the stamina that a quest took. Battles do so at their end, since they may be refunded.</summary>
    public static void CountStamina(this Call call, QuestMaster row, int times)
    {
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, row.Code))
            if (cost.ItemCode == Codes.Stamina && cost.ItemAmount > 0)
                call.Happened(MissionEnum.KIND.UseStamina, (long)cost.ItemAmount * times);
    }

    /// <summary>Whether the player may pay more for special points that accumulate faster.</summary>
    public static bool AllowsQuestBuff(this GameWorld world, QuestMaster quest) =>
        quest.QuestType == QuestEnum.TYPE.Main && world.CategoryOf(quest)?.Code == ChapterContent.CategoryCode;

    public static QuestCategoryMaster? CategoryOf(this GameWorld world, QuestMaster quest) =>
        world.Find<QuestGroupMaster>(quest.QuestGroupCode) is { } group ? world.Find<QuestCategoryMaster>(group.CategoryCode) : null;

    /// <summary>The charms' bonuses on units, by quest category.</summary>
    public static IEnumerable<QuestRevisedStatusDTO> Charms(this Call call) =>
        call.World.Rows<QuestRevisedStatusMaster>().Select(call.CharmsOf).OfType<QuestRevisedStatusDTO>();

    static QuestRevisedStatusDTO? CharmsOf(this Call call, QuestRevisedStatusMaster row) =>
        call.State.Get<QuestsSection>().Charms[row.Code, row.BeginningAtText];

    /// <summary>The charms' bonuses on units in this quest now; null if there are none.</summary>
    public static QuestRevisedStatusDTO? RevisedStatusIn(this Call call, QuestMaster quest) =>
        call
            .World.Of<QuestRevisedStatusMaster>(row => row.QuestCategoryCode, call.World.CategoryOf(quest)?.Code ?? "")
            .Where(row => row.IsActive(call.Moment.DateTime))
            .Select(call.CharmsOf)
            .FirstOrDefault();

    public static bool IsOn(this Call call, QuestMaster row) =>
        call.Moment.IsWithin(row.BeginningAtText, row.EndAtText)
        && (
            call.World.Find<QuestGroupMaster>(row.QuestGroupCode) is not { } group
            || call.Moment.IsWithin(group.BeginningAtText, group.EndAtText)
        );

    /// <summary>Some groups require items that the player has to own, but doesn't spend.</summary>
    static bool HoldsKeys(Call call, QuestMaster row) =>
        call
            .World.Of<QuestGroupReleaseConditionMaster>(condition => condition.QuestGroupCode, row.QuestGroupCode)
            .Where(condition => condition.Kind == (int)QuestGroupReleaseConditionMaster.CONDITION_KIND.NoItemConsumption)
            .All(condition => call.Owned(condition.KindCode) >= condition.KindValue);

    /// <summary>A stage's quests stay locked until the player has taken the treasure of the stage before.</summary>
    static bool IsStageOpen(Call call, QuestMaster row) =>
        call
            .World.Of<QuestStageContentMaster>(content => content.QuestCode, row.Code)
            .Select(content => call.World.Find<QuestStageMaster>(content.QuestStageCode)?.ReleaseQuestStageCode ?? "")
            .All(before =>
                before.Length == 0 || call.State.Get<QuestsSection>().StageRewards.Exists(taken => taken.QuestStageCode == before)
            );
}
