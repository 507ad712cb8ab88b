/*
 * Connects battle passes to the client, to gifts and to two paid or free actions on a pass.
 * Experience gifts and paid tickets go through the grant handlers in Map, which change the pass
 * and then touch "battle_passes". Receive and BuyLevels each open the pass by its code, refuse
 * what isn't allowed, change it and end in Answer.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.World;
using Category = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Api;

/// <summary>Battle passes: missions or gems raise the level, and each course has a reward for each level.</summary>
sealed class BattlePassesApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserList("battle_passes", call => call.BegunPasses());
        routes.UserList("battle_pass_courses", call => call.BegunPasses().SelectMany(pass => pass.BattlePassCourses));
        foreach (var kind in new[] { Kind.BattlePassExpDaily, Kind.BattlePassExpWeekly, Kind.BattlePassExpMonthly })
            routes.Grants(kind, gift =>
            {
                // The gift is told what AddExp returns, not the amount that was offered.
                gift.Took(BattlePasses.AddExp(gift.Call, gift.Item.KindCode, gift.Amount));
                gift.Call.Touch("battle_passes");
            });
        routes.Grants(Kind.PaidBattlePassTicket, gift =>
        {
            gift.Icon.IsNew = BattlePasses.OpenPaidCourses(gift.Call, gift.Item.KindCode, gift.OrderedAt);
            gift.Call.Touch("battle_passes");
        });
        routes.Get("battle_passes", call =>
        {
            // A value other than EventBattlePass, even an unknown one, falls back to BattlePass.
            var kind =
                call.Int("mission_category_kind", (int)Category.BattlePass) == (int)Category.EventBattlePass
                    ? Category.EventBattlePass
                    : Category.BattlePass;
            // Missions are counted first, so that ReadyMissions reads the state after the count.
            call.CountMissions();
            call.User.Set(
                "battle_pass_top",
                new BattlePassTopDTO { MissionRewardReceivableCount = BattlePasses.ReadyMissions(call, kind) }
            );
            return Answer(call, "u.battle_pass_top");
        });
        routes.WeekOver(BattlePasses.SendLeftRewards);
        routes.Post("battle_passes/receive_rewards", Receive);
        routes.Post("battle_passes/purchase_level", BuyLevels);
    }

    static object Receive(Call call)
    {
        var pass = call.OpenPass(call.Text("battle_pass_code"));
        // One course that lags behind is enough: at level 5, courses received up to 5 and 3 pass,
        // but 5 and 5 are refused.
        Refusal.Unless(pass.BattlePassCourses.Any(course => course.ReceivedLevel < pass.Level), "受け取れる報酬がありません。");
        foreach (var reward in BattlePasses.TakeRewards(call, pass))
            call.Grant(reward.ItemCode, reward.ItemAmount);
        return Answer(call);
    }

    /// <summary>
    /// The request names the level to reach, not the number of levels. Leftover experience is kept,
    /// except at the highest level, where it becomes 0.
    /// </summary>
    static object BuyLevels(Call call)
    {
        var pass = call.OpenPass(call.Text("battle_pass_code"));
        var target = call.Int("will_level");
        Refusal.Unless(target > pass.Level, "すでにそのレベルに達しています。");
        var highest = BattlePasses.LevelsOf(call, pass).Max(level => level.Level);
        Refusal.Unless(target <= highest, "これ以上レベルを上げられません。");
        // Going from level 4 to 7 costs three times the gems of one level. The cast makes the
        // product a long, which an int could overflow. Charging comes before the assignment, so
        // the pass stays as it was if the charge throws.
        call.ChargeGems((long)(target - pass.Level) * BattlePasses.RowOf(call, pass).RequireGemAmount);
        (pass.Level, pass.Exp) = (target, target == highest ? 0 : pass.Exp);
        return Answer(call);
    }

    /// <summary>
    /// The space after "u.battle_passes" separates it from the part that a caller adds.
    /// </summary>
    static Envelope Answer(Call call, string more = "")
    {
        call.Touch("battle_passes");
        return call.RewardAnswer("u.battle_passes " + more);
    }
}
