using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Which quests a player may go on, and how often.</summary>
static class Quests
{
    /// <summary>What is known of each quest that was ever opened; of a fair's quests, since it began.</summary>
    public static IEnumerable<QuestDTO> QuestRecords(this Call call) =>
        call.World.Rows<QuestMaster>().Select(call.RecordOf).OfType<QuestDTO>();

    /// <summary>The player's record of a quest, with the counts of today; null if it has never been open.</summary>
    public static QuestDTO? RecordOf(this Call call, QuestMaster row)
    {
        var record = call.State.Get<QuestsSection>().Records[row.Code, BeginOf(call.World, row.QuestGroupCode)];
        record?.DailyClearCount = call.Tallies[row.Code, call.Today];
        record?.DailySkipCount = call.Tallies[SkipsOf(row.Code), call.Today];
        return record;
    }

    /// <summary>Each time of a fair is played from its first quest, and has stars of its own. Other quests have no begin.</summary>
    public static string BeginOf(GameWorld world, string groupCode) =>
        world.Find<QuestGroupMaster>(groupCode) is { } group
        && world.Find<QuestCategoryMaster>(group.CategoryCode) is { Category: QuestEnum.CATEGORY.Event } fair
            ? fair.BeginningAtText
            : "";

    /// <summary>Notes a victory, fought or not.</summary>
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

    /// <summary>The same for the quests of a fair, in whichever of its times.</summary>
    public static bool HasEverWon(this Call call, string questCode) =>
        call.State.Get<QuestsSection>().Records.GetValueOrDefault(questCode)?.Values.Any(record => record.TotalClearCount > 0) == true;

    /// <summary>Opens every quest whose time and turn have come.</summary>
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

    /// <summary>Puts a quest on the player's list.</summary>
    public static QuestDTO OpenQuest(this PlayerState player, GameWorld world, QuestMaster row) =>
        player.Get<QuestsSection>().Records[row.Code, BeginOf(world, row.QuestGroupCode)] ??= new()
        {
            ID = row.ID,
            PlayerID = player.ID,
            QuestCode = row.Code,
        };

    /// <summary>The player's record of a quest that may be played so many times more today; otherwise the call is refused.</summary>
    public static QuestDTO QuestToPlay(this Call call, QuestMaster row, int times = 1)
    {
        var quest = call.RecordOf(row);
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

    /// <summary>Gives back what a quest has cost, as if it had never been taken.</summary>
    public static void PayBackQuest(this Call call, QuestMaster row, int times)
    {
        var player = call.State.Get<PlayerSection>();
        foreach (var cost in call.World.Of<QuestRequiredItemMaster>(item => item.QuestCode, row.Code))
            if (cost.ItemCode == Codes.Stamina)
                // What has recovered since then would have done so only up to the bound.
                player.AddStamina(cost.ItemAmount * times, player.StaminaSince);
            else
                call.GrantQuietly(cost.ItemCode, cost.ItemAmount * times);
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

    /// <summary>What charms add to the units, by category of quests.</summary>
    public static IEnumerable<QuestRevisedStatusDTO> Charms(this Call call) =>
        call.World.Rows<QuestRevisedStatusMaster>().Select(call.CharmsOf).OfType<QuestRevisedStatusDTO>();

    static QuestRevisedStatusDTO? CharmsOf(this Call call, QuestRevisedStatusMaster row) =>
        call.State.Get<QuestsSection>().Charms[row.Code, row.BeginningAtText];

    /// <summary>What charms add to the units in this quest now, or nothing.</summary>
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
