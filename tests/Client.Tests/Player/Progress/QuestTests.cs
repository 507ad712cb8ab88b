/*
 * Checks the client's quest models against small master tables and canned server answers. Each
 * test puts state in place through the at-login setters, Tables or Server.Answers, acts on a
 * model, and reads the result from that model or from others the answer should reach. The clock
 * stands at noon on 14 May 2031 once Game is first used, so the dates in the tables are chosen
 * around that instant. Only the skip and the stage box send a request, and they run through Call,
 * which drives the game until the task ends.
 */
using R3;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Client.Tests.Player;

public sealed class QuestTests : ProgressTest
{
    [Fact]
    public void A_merge_reports_which_quests_have_changed_and_keeps_their_old_state()
    {
        var quests = Get<QuestModel>();
        quests.SetQuestsAtLogin([new() { QuestCode = "Q1", TotalClearCount = 1 }, new() { QuestCode = "Q2" }]);
        var codes = new List<string>();
        // Skip(1) drops the first value this subscriber gets, so codes holds only what follows it.
        using var _ = quests.OnUpdateQuestCodeObservable.Skip(1).Subscribe(codes.Add);
        var changes = Count(quests.ServerChangedObservable);

        quests.UpdateQuests([new() { QuestCode = "Q1", TotalClearCount = 2 }, new() { QuestCode = "Q3" }]);

        // Q1 was known and its clear count went from 1 to 2, so its code is reported. Q3 is new
        // and isn't named, and an empty code comes last. Both entries together raise the server
        // signal once.
        Assert.Equal(["Q1", ""], codes);
        Assert.Equal(1, changes());
        Assert.Equal((1, 2), (quests.GetBeforeUpdateQuestByCode("Q1")!.TotalClearCount, quests.GetQuestByCode("Q1")!.TotalClearCount));
        Assert.Null(quests.GetBeforeUpdateQuestByCode("Q3"));
        // A record in the model is enough here: Q2 and Q3 were given no clear count and still
        // pass, and naming Q3 twice does no harm. Q2 also shows that a merge keeps quests the
        // update leaves out. Q4 has no record and turns the answer to false.
        Assert.True(quests.IsSelectQuestsAllCleared(["Q1", "Q2", "Q3", "Q3"]));
        Assert.False(quests.IsSelectQuestsAllCleared(["Q1", "Q4"]));
    }

    /// <summary>
    /// Each row names a quest group from the table below and the message it should give; an empty
    /// message means that the group is open.
    /// </summary>
    [Theory]
    [InlineData("open", "")]
    [InlineData("from now", "")]
    [InlineData("until now", "")]
    [InlineData("later", "2031/05/14 12:01に解放")]
    [InlineData("over", "開催期間が終了しました")]
    [InlineData("price", "")]
    [InlineData("collection", "赤い鍵を3個収集/青い鍵を1個収集で解放")]
    [InlineData("sequel", "本編旅立ちをクリアで解放")]
    [InlineData("cleared", "")]
    public void A_chapter_says_what_opens_it(string code, string message)
    {
        // Both ends of a period are inclusive: "from now" begins and "until now" ends at exactly
        // 12:00:00 and both are open, while "over" ended one second earlier. A condition of kind 0
        // yields no message, but those of kind 1 are listed by item name and number, joined by a
        // slash. The text for "sequel" takes the quest title from Q1 and the category title by way
        // of Q1's own group, "open", to "main".
        Tables(
            """
            {
              "item_masters": [{ "code": "red", "name": "赤い鍵" }, { "code": "blue", "name": "青い鍵" }],
              "quest_category_masters": [{ "code": "main", "title": "本編" }],
              "quest_masters": [{ "code": "Q1", "title": "旅立ち", "quest_group_code": "open" }],
              "quest_group_masters": [
                { "code": "open", "category_code": "main" },
                { "code": "from now", "beginning_at": "2031-05-14 12:00:00" },
                { "code": "until now", "end_at": "2031-05-14 12:00:00" },
                { "code": "later", "beginning_at": "2031-05-14 12:01:00" },
                { "code": "over", "end_at": "2031-05-14 11:59:59" },
                { "code": "price" },
                { "code": "collection" },
                { "code": "sequel", "release_quest_code": "Q1" },
                { "code": "cleared", "release_quest_code": "Q2" }
              ],
              "quest_group_release_condition_masters": [
                { "code": "1", "quest_group_code": "price", "kind": 0, "kind_code": "red", "kind_value": 9 },
                { "code": "2", "quest_group_code": "collection", "kind": 1, "kind_code": "red", "kind_value": 3 },
                { "code": "3", "quest_group_code": "collection", "kind": 1, "kind_code": "blue", "kind_value": 1 }
              ]
            }
            """
        );
        // Here a record alone isn't enough: Q1 has no clear count, so "sequel" stays shut, while
        // Q2 with one clear opens "cleared" even though it has no row in quest_masters.
        Get<QuestModel>().SetQuestsAtLogin([new() { QuestCode = "Q1" }, new() { QuestCode = "Q2", TotalClearCount = 1 }]);

        var answer = Get<QuestModel>().IsQuestGroupReleaseWithConditionMessage(Get<QuestMasterModel>().GetQuestGroupMaster(code)!, true);

        Assert.Equal((message.Length == 0, message), answer);
    }

    [Fact]
    public void A_skip_reaches_every_model_that_it_changes()
    {
        // The coin and the seal must be in the tables, because the reward icons at the end are
        // expected to carry their masters, not just their codes.
        Tables("""{ "item_masters": [{ "code": "coin", "name": "コイン" }], "seal_masters": [{ "code": "seal" }] }""");
        Server.Answers["quests/quest_skip"] = """
            {
              "mission_reward_receivable_count": 4,
              "update_player_entity": {
                "user_data": {
                  "player": { "id": 7, "level": 12 },
                  "gem": { "free": 15, "paid": 0 },
                  "items": [{ "item_code": "coin", "quantity": 30 }],
                  "quests": [{ "quest_code": "Q1", "daily_skip_count": 2 }],
                  "quest_revised_statuses": [{ "quest_revised_status_code": "R1", "hp": 5 }],
                  "perk_party_units": [{ "unit_id": 3 }]
                },
                "reward": {
                  "quest_result": [{ "drops": [{ "main_icon": { "item_code": "coin", "quantity": 30 }, "sub_icon": { "seal_code": "seal" } }] }]
                }
              }
            }
            """;

        var result = Call(Get<QuestModel>().QuestSkip(2, "Q1"));

        // The count and the code are sent as given, and the mission category, which the caller
        // left out, goes as an empty string.
        Assert.Equal("""{"quest_code":"Q1","count":2,"mission_category_code":""}""", Server.Requests[0].Text);
        // From here each check reads another model, so a part of the answer that isn't passed on
        // shows up by itself. The gems, for example, start at 10 and must become 15.
        Assert.Equal(12, Get<PlayerDataModel>().Player.Level);
        Assert.Equal(15, Get<PlayerDataModel>().Gem.TotalGem);
        Assert.Equal(30, Get<ItemModel>().GetItemByCode("coin")!.Quantity);
        Assert.Equal(2, Get<QuestModel>().GetQuestByCode("Q1")!.DailySkipCount);
        Assert.Equal(5, Get<QuestRevisedStatusModel>().GetQuestRevisedStatuesByCode("R1")!.Hp);
        Assert.Equal(3, Get<PerkGrantModel>().PerkPartyUnits[0].UnitId);
        Assert.Equal(4, Get<NotificationModel>().AchievementCount);
        var icon = result.ResponseData.QuestResults[0].Drops[0];
        Assert.Equal("コイン", icon.MainIcon.ItemMaster!.Name);
        Assert.NotNull(icon.SubIcon!.SealMaster);
    }

    /// <summary>
    /// With no set named, R1's Bp counts but R2's Hp doesn't; R2 has to be named for its Hp to
    /// count. A set whose period has passed doesn't count even when it is named and has a Bp of 1.
    /// </summary>
    [Theory]
    [InlineData(ItemMaster.ITEM_KIND.QuestRevisedBp, "", true)]
    [InlineData(ItemMaster.ITEM_KIND.QuestRevisedHp, "", false)]
    [InlineData(ItemMaster.ITEM_KIND.PlayerExp, "", false)]
    [InlineData(ItemMaster.ITEM_KIND.QuestRevisedBp, "R2", false)]
    [InlineData(ItemMaster.ITEM_KIND.QuestRevisedHp, "R2", true)]
    [InlineData(ItemMaster.ITEM_KIND.QuestRevisedBp, "over", false)]
    public void An_active_boost_is_known(ItemMaster.ITEM_KIND kind, string set, bool isInForce)
    {
        Tables(
            """
            {
              "quest_revised_status_masters": [
                { "code": "R1", "quest_category_code": "C1", "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" },
                { "code": "R2", "quest_category_code": "C2", "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" },
                { "code": "over", "quest_category_code": "C3", "beginning_at": "2031-04-01 00:00:00", "end_at": "2031-04-02 00:00:00" }
              ]
            }
            """
        );
        Get<QuestRevisedStatusModel>()
            .SetAtLogin([
                new() { QuestRevisedStatusCode = "R1", Bp = 1 },
                new() { QuestRevisedStatusCode = "R2", Hp = 1 },
                new() { QuestRevisedStatusCode = "over", Bp = 1 },
            ]);
        // An empty update must leave the login data alone: the rows that expect true still need
        // R1's Bp and R2's Hp after it.
        Get<QuestRevisedStatusModel>().UpdateQuestRevisedStatus([]);

        Assert.Equal(isInForce, Get<QuestRevisedStatusModel>().HaveQuestRevisedStatus(new() { Kind = kind, KindCode = set }));
    }

    [Fact]
    public void The_box_of_a_stage_is_opened_once()
    {
        Server.Answers["quests/receive_stage_reward"] = """
            { "user_data": { "quest_stage_rewards": [{ "quest_stage_code": "S1", "quest_stage_reward_code": "new" }], "gem": { "free": 60, "paid": 0 } } }
            """;
        var rewards = Get<QuestStageRewardModel>();
        // Two entries for the same stage, neither with a reward code, so that the test can tell
        // one entry being filled from both.
        rewards.SetQuestStageRewardsAtLogin([new() { QuestStageCode = "S1" }, new() { QuestStageCode = "S1" }]);

        Call(rewards.GetStageReward("S1"));

        // The answer brings one reward for S1, so one entry becomes "new", in first place, and the
        // other stays empty; the list doesn't grow to three.
        Assert.Equal(["new", ""], rewards.GetQuestStageRewards("S1").Select(reward => reward.QuestStageRewardCode));
        Assert.False(rewards.AlreadyQuestStageRewardReceived("S2"));
        Assert.Equal(60, Get<PlayerDataModel>().Gem.TotalGem);
    }
}
