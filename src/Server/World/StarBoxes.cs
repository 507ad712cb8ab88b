using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>
/// The boxes on the map of a quest group. Each star is a completed mission of a quest. The boxes are spread evenly over the stars, and the
/// last one needs them all.
/// </summary>
static class StarBoxes
{
    /// <summary>The next box to open, and whether the player has the stars for it; null after the last one.</summary>
    public static (QuestGroupAchievementMaster Box, bool IsReady)? NextStarBox(this Call call, QuestGroupMaster group)
    {
        var steps = call.World.Of<QuestGroupAchievementMaster>(row => row.QuestGroupCode, group.Code).OrderBy(row => row.Progress).ToList();
        var last = call.State.Get<QuestsSection>().StarBoxes[group.Code, QuestsSection.BeginOf(call.World, group.Code)];
        var next = steps.FindIndex(step => step.Code == last?.LatestReceivedAchievementCode) + 1;
        if (next >= steps.Count)
            return null;

        var quests = call.World.Of<QuestMaster>(row => row.QuestGroupCode, group.Code);
        var all = quests.Sum(quest => call.World.Of<QuestMissionMaster>(row => row.MissionGroupCode, quest.MissionGroupCode).Count);
        var stars = quests.Sum(quest => call.RecordOf(quest)?.CompleteMissionCodes.Count ?? 0);
        return (steps[next], stars >= QuestGroupAchievementMaster.StarsFor(next + 1, steps.Count, all));
    }

    /// <returns>The box's contents.</returns>
    public static IEnumerable<QuestGroupAchievementRewardMaster> OpenStarBox(
        this Call call,
        QuestGroupMaster group,
        QuestGroupAchievementMaster box
    )
    {
        var achievement = call.State.Get<QuestsSection>().StarBoxes[group.Code, QuestsSection.BeginOf(call.World, group.Code)] ??= new()
        {
            Id = group.ID,
            QuestGroupCode = group.Code,
        };
        achievement.LatestReceivedAchievementCode = box.Code;
        call.User.Changed("quest_group_achievements", achievement);
        return call.World.Of<QuestGroupAchievementRewardMaster>(row => row.QuestGroupAchievementCode, box.Code);
    }

    /// <summary>
    /// Sends the boxes that are ready on a stage left behind, also those that get ready there later: an adventure shows only the map of the
    /// last stage opened.
    /// </summary>
    public static void SendStarBoxesLeftBehind(this Call call, QuestGroupMaster stage)
    {
        if (call.World.Rows<StageGate>().Any(IsOpenAndLater))
            SendReady(call, stage);

        bool IsOpenAndLater(StageGate gate) =>
            call.World.Get<QuestMaster>(gate.Code) is var first
            && call.World.Get<QuestGroupMaster>(first.QuestGroupCode) is var other
            && other.CategoryCode == stage.CategoryCode
            && other.SortOrder > stage.SortOrder
            && call.RecordOf(first) != null;
    }

    /// <summary>Sends the boxes that the player could have opened in a fair that has ended. Its next period has boxes of its own.</summary>
    public static void SendLeftRewards(Call call)
    {
        foreach (var group in call.World.Rows<QuestGroupMaster>())
            if (
                call.World.Find<QuestCategoryMaster>(group.CategoryCode) is { Category: QuestEnum.CATEGORY.Event } fair
                && call.HasEnded(fair.EndAtText)
            )
                SendReady(call, group);
    }

    static void SendReady(Call call, QuestGroupMaster group)
    {
        while (call.NextStarBox(group) is (var box, true))
            foreach (var reward in call.OpenStarBox(group, box))
                call.SendLeft(reward.ItemCode, reward.ItemAmount, $"「{group.Title}」で開けていなかった宝箱の中身です。");
    }
}
