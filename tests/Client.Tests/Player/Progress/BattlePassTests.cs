/*
 * Checks how BattlePassModel turns passes, mission counts and answers of the server into the
 * badge, the current pass and the level-up trigger. Masters holds the tables, and Pass builds the
 * player's state in the pass "now". Each test loads the tables first, then feeds the model
 * directly or through Server.Answers. The results are read from several models, because one update
 * also reaches NotificationModel or PlayerDataModel.
 */
using Tarvo.Data.DTO;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class BattlePassTests : ProgressTest
{
    /// <summary>
    /// "now" ends at the very second that AnswerBook sends as app-time, and it is still expected to
    /// be the current pass. The highest level in its group "L" is 10.
    /// </summary>
    const string Masters = """
        {
          "battle_pass_masters": [
            { "code": "old", "kind": 1, "beginning_at": "2031-01-01 00:00:00", "end_at": "2031-02-01 00:00:00" },
            { "code": "now", "kind": 1, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-05-14 12:00:00", "battle_pass_level_group_code": "L" },
            { "code": "event", "kind": 2, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" }
          ],
          "battle_pass_course_masters": [
            { "code": "free", "battle_pass_code": "now" },
            { "code": "paid", "battle_pass_code": "now", "is_paid": true }
          ],
          "battle_pass_level_masters": [{ "code": "1", "group_code": "L", "level": 1 }, { "code": "2", "group_code": "L", "level": 10 }]
        }
        """;

    static BattlePassDTO Pass(int level, int free, int paid) =>
        new()
        {
            BattlePassCode = "now",
            Level = level,
            BattlePassCourses =
            [
                new() { BattlePassCourseCode = "free", ReceivedLevel = free },
                new() { BattlePassCourseCode = "paid", ReceivedLevel = paid },
            ],
        };

    /// <summary>
    /// At level 10 with the free course received up to 8, rewards are left and the badge is on.
    /// With both courses received up to 10, three missions don't light it, but at level 9 they do.
    /// Level 0 stands for a player without a pass.
    /// </summary>
    [Theory]
    [InlineData(10, 8, 10, 0, true)]
    [InlineData(10, 10, 10, 3, false)]
    [InlineData(9, 9, 9, 3, true)]
    [InlineData(9, 9, 9, 0, false)]
    [InlineData(0, 0, 0, 3, true)]
    public void The_badge_shows_what_is_ready(int level, int free, int paid, int missions, bool isShown)
    {
        Tables(Masters);
        var passes = Get<BattlePassModel>();
        passes.SetMissionRewardReceivableCount(missions, false);

        passes.SetBattlePasses(level == 0 ? [] : [Pass(level, free, paid)], true);

        Assert.Equal(isShown, Get<NotificationModel>().BattlePassAchieve);
        Assert.Equal(level > 0, passes.IsPaid("now"));
        Assert.Equal("now", passes.GetCurrentBattlePassCode(false));
        // Set again now that the pass is known: at level 10 the model keeps 0 instead of the 3 it
        // is given.
        passes.SetMissionRewardReceivableCount(missions, false);
        Assert.Equal(level == 10 ? 0 : missions, passes.MissionRewardReceivableCount);
    }

    [Fact]
    public void An_answer_without_passes_leaves_them()
    {
        Tables(Masters);
        var passes = Get<BattlePassModel>();
        passes.SetBattlePasses([Pass(3, 1, 1)], true);

        // With false, an empty list leaves the pass and its two courses in place.
        passes.SetBattlePasses([], false);
        Assert.Equal(2, passes.BattlePassCourses.Count);

        Server.Answers["battle_passes"] = """{ "user_data": { "battle_pass_top": { "mission_reward_receivable_count": 2 } } }""";
        // This answer has no passes either, but here the list ends up empty. The count of 2 goes
        // to the number for events and leaves the other at 0.
        Call(passes.GetBattlePassTopData(99, true));
        Assert.Empty(passes.BattlePasses);
        Assert.Equal((0, 2), (passes.MissionRewardReceivableCount, passes.EventMissionRewardReceivableCount));
    }

    [Fact]
    public void Bought_levels_are_shown_as_bought()
    {
        Tables(Masters);
        Server.Answers["battle_passes/purchase_level"] = """
            { "user_data": { "gem": { "free": 1, "paid": 0 }, "battle_passes": [{ "battle_pass_code": "now", "level": 5 }] } }
            """;

        Call(Get<BattlePassModel>().PurchaseLevel("now", 5));

        Assert.Equal("""{"battle_pass_code":"now","will_level":5}""", Server.Requests[0].Text);
        Assert.Equal((5, 1), (Get<BattlePassModel>().GetBattlePass("now")!.Level, Get<PlayerDataModel>().Gem.Free));
        Assert.Equal(BattlePassModel.TRIGGER_KIND.PurchaseLevel, Get<BattlePassModel>().LevelUpTrigger);
    }
}
