/*
 * Serves the screen of an event, opens its next stage for gems, and keeps the points that items
 * earn. CountCoins runs after calls and turns gained items into points, TakeRewards hands out the
 * steps that those points have reached, and a handler at the end of the week sends the rewards
 * left over. Show gathers everything by the codes in the event's contents, which may name quests,
 * quest groups, categories, gachas or points alike.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.World;
using Point = Tarvo.Data.Master.ContentsPointMaster.KIND;

namespace Tarvo.Server.Api;

/// <summary>Events: their quests, the points earned in them, and the rewards for the points.</summary>
sealed class EventsApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserList("contents_points", call => call.PointsIn(AllCodes(call)).Points);
        routes.UserList("contents_point_rewards", call => call.PointsIn(AllCodes(call)).Rewards);
        routes.After(CountCoins);
        routes.WeekOver(Points.SendLeftRewards);
        routes.Get("events/top_data", Show);
        routes.Post("events/liberation_next_quest", OpenNextStage);
        routes.Post("events/receive_point_reward", TakeRewards);
    }

    static IEnumerable<string> AllCodes(Call call) => call.World.Rows<ContentsPointMaster>().Select(row => row.Code);

    /// <summary>Points for an item count every one that the player gets, wherever it comes from.</summary>
    static void CountCoins(Call call)
    {
        // Works from the reward of the finished call, so a gain has to be listed there to earn
        // points. ToList makes a copy, which keeps the loop valid if AddPoints changes the list.
        if (call.Reward.Has("items"))
            foreach (var gain in call.Reward.List("items").Cast<ItemDTO>().ToList())
                call.AddPoints(Point.AccumulatedPoints, gain.ItemCode, gain.Quantity);
    }

    static object Show(Call call)
    {
        // Must come before the quest records are read below, so that newly released quests are
        // among them.
        call.ReleaseQuests();
        var contents = call.World.Of<EventContentsMaster>(row => row.EventCode, call.World.Get<EventMaster>(call.Text("event_code")).Code);
        // Empty codes are dropped, since IsOf would otherwise match quests whose group or category
        // is unknown.
        var codes = contents.Select(row => row.KindCode).Where(code => code.Length > 0).ToHashSet();
        var (points, rewards) = call.PointsIn(codes);
        call.User.Set("quests", call.QuestRecords().Where(quest => IsOf(call.World.Find<QuestMaster>(quest.QuestCode))));
        call.User.Set("contents_points", points);
        call.User.Set("contents_point_rewards", rewards);
        call.User.Set("quest_revised_statuses", call.Charms());
        call.User.Set("event_top", new EventTopDTO { MissionRewardReceivableCount = Missions.Badges(call).Missions });
        var gachas = call.World.Rows<GachaMaster>().Where(gacha => codes.Contains(gacha.Code)).ToList();
        call.Master.Set("gacha_masters", gachas);
        call.Master.Set(
            "gacha_button_masters",
            call.World.Rows<GachaButtonMaster>().Where(button => gachas.Exists(gacha => gacha.Code == button.GachaCode))
        );
        return call.Answer();

        // A quest belongs to the event if its own code, its group or the category of its group is
        // listed. A record whose quest is no longer in the tables is left out.
        bool IsOf(QuestMaster? quest) =>
            quest != null
            && (
                codes.Contains(quest.Code)
                || codes.Contains(quest.QuestGroupCode)
                || codes.Contains(call.World.Find<QuestGroupMaster>(quest.QuestGroupCode)?.CategoryCode ?? "")
            );
    }

    /// <summary>Opens the first quest of the next stage, if the named stage is won to its end and the day has come.</summary>
    static object OpenNextStage(Call call)
    {
        var stage = call.World.Get<QuestGroupMaster>(call.Text("quest_group_code"));
        // The next stage is the nearest higher one in the same category, and gaps don't matter:
        // with orders 1, 2 and 4, stage 2 leads to 4.
        var next = call
            .World.Of<QuestGroupMaster>(row => row.CategoryCode, stage.CategoryCode)
            .Where(row => row.SortOrder > stage.SortOrder)
            .MinBy(row => row.SortOrder);
        // Without a next stage the lookups go on with an empty code, and the refusal below handles
        // a missing quest or gate in one place.
        var quest = call.World.Of<QuestMaster>(row => row.QuestGroupCode, next?.Code ?? "").MinBy(row => row.SortOrder);
        var gate = call.World.Find<StageGate>(quest?.Code ?? "");
        // Has to be the first check, because the later ones read the quest and the gate.
        Refusal.Unless(quest != null && gate != null, "この先のステージはありません。");
        Refusal.Unless(call.Moment.IsWithin(quest.BeginningAtText, quest.EndAtText), "このクエストは開催期間外です。");
        Refusal.Unless(call.RecordOf(quest) == null, "このステージはすでに解放されています。");
        Refusal.Unless(call.HasWon(quest.ReleaseQuestCode), "最後のクエストをクリアしていません。");
        Refusal.Unless(call.Moment.IsWithin(gate.OpensAt, ""), "次のステージは、まだ解放できません。");
        // Gems are charged only after every check has passed, and before the quest is opened.
        call.ChargeGems(DefineValue.ADVENTURE_LIBERATION_NEXT_QUEST_CONSUME_GEM_QUANTITY);
        call.OpenQuest(quest);
        // Takes the stage being left, not the one just opened.
        call.SendStarBoxesLeftBehind(stage);
        return call.Answer("u.quests u.quest_group_achievements u.gem");
    }

    /// <summary>Rewards that the player has no room for go to the present box.</summary>
    static object TakeRewards(Call call)
    {
        var steps = call.TakeSteps(call.World.Get<ContentsPointMaster>(call.Text("contents_point_code")).Code);
        Refusal.Unless(steps.Count > 0, "受け取れる報酬がありません。");
        foreach (var step in steps)
        {
            // Room for stamina is checked anew for each reward, since the one before may have
            // filled it up.
            foreach (var reward in Points.RewardsOf(call, step))
                if (!call.WastesStamina(reward.ItemCode, reward.ItemAmount))
                    call.Grant(reward.ItemCode, reward.ItemAmount);
                else
                    call.Send(reward.ItemCode, reward.ItemAmount, "いっぱいで持ちきれなかったポイント報酬です。");
            call.User.Changed("contents_point_rewards", step);
        }

        return call.RewardAnswer("u.contents_point_rewards");
    }
}
