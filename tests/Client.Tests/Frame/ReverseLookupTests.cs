/*
 * Checks the list of places where an item can be had, and the way back to that list after leaving
 * it. `Prepare` loads the tables, builds the dictionary from them, registers one gacha and sets
 * the answer of the shop search; `Initialize` then fills the list, and `Places` reads it back as
 * text. What the player has already cleared or received is set between these two steps. The last
 * test uses none of this and plays the whole path through the dialog in a running game with its
 * own server.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Player;
using Tarvo.Client.Tests.Shared;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Client.Tests.Frame;

/// <summary>One item that can be had in many places. It is Wednesday noon.</summary>
public sealed class ReverseLookupTests : ProgressTest
{
    /// <summary>
    /// Each quest stands for one case. `past` belongs to a group that ended at 11:00, an hour
    /// before the test's noon. `once` counts only for its first clear, `three` can be cleared three
    /// times in total and `daily` twice a day, and `far` opens after `three`. `G` has two
    /// achievements, and `ST` is a stage with `boss` as its content. The order in `quest_infos`
    /// differs from the expected one, so that sorting shows.
    /// </summary>
    const string Masters = """
        {
          "item_masters": [{ "code": "drop", "name": "しずく" }, { "code": "seal item", "kind": 302, "kind_code": "S" }, { "code": "dust" }],
          "seal_masters": [{ "code": "S", "name": "三日月" }],
          "reverse_lookup_masters": [
            {
              "item_code": "drop",
              "quest_infos": [
                { "code": "boss" }, { "code": "past" }, { "code": "far" }, { "code": "near" }, { "code": "once", "is_first_clear": true },
                { "code": "three" }, { "code": "daily" }
              ],
              "quest_group_achievement_infos": [
                { "quest_group_achievement_code": "A1", "quest_group_code": "G" },
                { "quest_group_achievement_code": "A2", "quest_group_code": "G" }
              ],
              "quest_stage_reward_infos": [{ "quest_stage_code": "ST" }],
              "seal_gacha_infos": [{ "code": "closed", "name": "もう終わったガチャ" }, { "code": "gacha", "name": "シールガチャ" }]
            },
            { "item_code": "seal item", "seal_gacha_infos": [{ "code": "gacha", "name": "シールガチャ" }] }
          ],
          "quest_category_masters": [
            { "code": "main", "category": 0, "title": "本編" },
            { "code": "event", "category": 2, "title": "祭り" },
            { "code": "bosses", "category": 8, "title": "強敵" }
          ],
          "quest_group_masters": [
            { "code": "G", "category_code": "main", "chapter_title": "第1章", "title": "丘" },
            { "code": "E", "category_code": "event", "chapter_title": "夜市", "end_at": "2031-05-14 11:00:00" },
            { "code": "B", "category_code": "bosses", "chapter_title": "塔", "title": "塔" }
          ],
          "quest_masters": [
            { "code": "near", "quest_group_code": "G", "title": "近く", "mission_group_code": "M" },
            { "code": "far", "quest_group_code": "G", "title": "遠く", "release_quest_code": "three" },
            { "code": "once", "quest_group_code": "G", "title": "一度" },
            { "code": "three", "quest_group_code": "G", "title": "三度", "try_limit_count": 3 },
            { "code": "daily", "quest_group_code": "G", "title": "毎日", "try_limit_count": 2, "try_limit_kind": 1 },
            { "code": "past", "quest_group_code": "E", "title": "昔" },
            { "code": "boss", "quest_group_code": "B", "title": "ぬし" }
          ],
          "quest_mission_masters": [
            { "code": "1", "mission_group_code": "M" }, { "code": "2", "mission_group_code": "M" },
            { "code": "3", "mission_group_code": "M" }, { "code": "4", "mission_group_code": "M" }
          ],
          "quest_group_achievement_masters": [
            { "code": "A1", "quest_group_code": "G", "progress": 1 }, { "code": "A2", "quest_group_code": "G", "progress": 2 }
          ],
          "quest_stage_masters": [{ "code": "ST", "quest_group_code": "B", "title": "頂上" }],
          "quest_stage_content_masters": [{ "code": "1", "quest_code": "boss", "quest_stage_code": "ST" }]
        }
        """;

    ReverseLookupDataModel Prepare()
    {
        Tables(Masters);
        Get<MastersAggregationModel>().CreateMasterDic();
        // Only `gacha` gets a master. `closed` is named in the lookup table too, but must not
        // appear in the list because it has none.
        Get<GachaMasterModel>().MastersSetup<GachaMaster>([new() { Code = "gacha" }]);
        Server.Answers["shops/search_shop"] = """{ "shop_search_result": [{ "code": "shop", "name": "交換所" }] }""";
        return Get<ReverseLookupDataModel>();
    }

    /// <summary>
    /// Puts a cross before inactive rows, so one comparison covers order, names and state.
    /// </summary>
    string[] Places() =>
        [.. Get<ReverseLookupDataModel>().ReverseLookupInfoViewDataList.Select(row => (row.IsActive ? "" : "× ") + row.Name)];

    [Fact]
    public void Reachable_places_come_first_and_used_up_ones_are_left_out()
    {
        var lookup = Prepare();
        // `once` is used up by its single clear. `three` has one of its three left and stays.
        // `daily` goes because of its 2 clears today; the total of 8 doesn't matter for a daily
        // limit.
        Get<QuestModel>()
            .SetQuestsAtLogin([
                new() { QuestCode = "once", TotalClearCount = 1 },
                new() { QuestCode = "three", TotalClearCount = 2 },
                new()
                {
                    QuestCode = "daily",
                    TotalClearCount = 8,
                    DailyClearCount = 2,
                },
            ]);
        // `A1` has been received, so of the two achievements only the row for `A2` remains.
        Get<QuestGroupAchievementModel>()
            .SetQuestGroupAchievementsAtLogin([new() { QuestGroupCode = "G", LatestReceivedAchievementCode = "A1" }]);

        Call(lookup.Initialize("drop", false));
        // Rows are grouped by kind: quests, achievements, stage rewards, shops, gachas. Active
        // rows don't overtake another kind, as the crossed stage reward still stands before the
        // shop. `far` is active because `three` has been cleared.
        Assert.Equal(
            [
                "【本編第1章】遠く",
                "【本編第1章】近く",
                "【本編第1章】三度",
                "【塔】ぬし",
                "本編　第1章　スターミッション★4を達成",
                "× 塔 頂上をクリア",
                "交換所",
                "シールガチャ",
            ],
            Places()
        );

        // Won before there was a limit.
        Get<QuestModel>().SetQuestsAtLogin([new() { QuestCode = "three", TotalClearCount = 4 }]);
        // Once received, the stage reward leaves the list altogether instead of staying there with
        // a cross.
        Get<QuestStageRewardModel>().SetQuestStageRewardsAtLogin([new() { QuestStageCode = "ST" }]);
        Call(lookup.Initialize("drop", false));
        // Four clears are more than the limit of three, so a check for exactly three would wrongly
        // keep the quest.
        Assert.DoesNotContain(Places(), place => place.Contains("三度") || place.Contains("頂上"));
    }

    [Fact]
    public void A_quest_behind_another_is_grey()
    {
        // No clears are set here, so `three` is still open and `far` can't be played yet. It stays
        // in the list, but crossed.
        Call(Prepare().Initialize("drop", false));
        Assert.Contains("× 【本編第1章】遠く", Places());
    }

    [Fact]
    public void A_late_answer_stays_with_its_request()
    {
        var lookup = Prepare();
        var first = lookup.Initialize("drop", false);
        // The second request starts before the first has been waited for. The seal is found
        // through `seal item`, whose `kind_code` is `S`, and that has a single gacha besides the
        // shop. Any quest in the list would be a leftover from `drop`.
        var second = lookup.Initialize(Get<SealMasterModel>().GetSealMaster("S"), false);
        Call(first);
        Call(second);
        Assert.Equal(["交換所", "シールガチャ"], Places());
        Assert.True(lookup is { IsSeal: true, TargetSealDTO: null });
        Server.Answers.Clear();
        // `dust` has no entry in the lookup table and the shop search no longer has an answer, so
        // the list must end up empty and not keep the rows of the request before.
        Call(lookup.Initialize("dust", false));
        Assert.Empty(Places());
    }

    [Fact]
    public void The_list_reopens_once_on_the_screen_that_was_left()
    {
        var lookup = Prepare();
        var item = Get<ItemMasterModel>().GetMasterByCode("drop")!;
        Call(lookup.Initialize(new ItemDTO(item), 5));
        lookup.SetIsReOpen("ItemList", true);
        // Fetching the data also takes it out of the model: the copy still says that the list is
        // to reopen, while the model no longer does. `SetReOpenData` puts it back later.
        var kept = lookup.GetReOpenData();
        Assert.Equal((true, "drop", 5, false), (kept.ReOpen, kept.Item?.Code, kept.Amount, lookup.IsReOpen));
        // The player opens the same screen by the menu, before going back to the one with the open list.
        Assert.False(lookup.IsReOpenDialog("ItemList"));
        lookup.SetReOpenData(kept);
        // A question from the wrong screen leaves the request in place. The right screen gets a
        // yes once, and asking uses it up.
        Assert.False(lookup.IsReOpenDialog("Home"));
        Assert.True(lookup.IsReOpenDialog("ItemList"));
        Assert.False(lookup.IsReOpenDialog("ItemList"));
    }

    [Fact]
    public async Task The_player_goes_from_the_list_to_a_shop_and_finds_the_list_again_afterwards()
    {
        await using var server = await AnswerBook.Open();
        server.Answers["shops/search_shop"] = """{ "shop_search_result": [{ "code": "shop", "name": "交換所" }] }""";
        // `Visit` blocks its thread while it waits for the game, so it runs on another one. The
        // server is opened before and disposed only after the visit has ended.
        await Task.Run(() => Visit(server.Address), TestContext.Current.CancellationToken);
    }

    static void Visit(string address)
    {
        using var game = new ClientGame(SceneCodes.ItemList, address);
        game.Get<MastersAggregationModel>().Setup(System.Text.Encoding.UTF8.GetBytes(Masters));
        // The dictionary is built from the loaded tables, so this has to follow `Setup` and come
        // before the item is looked up.
        game.Get<MastersAggregationModel>().CreateMasterDic();
        var (model, data) = (game.Get<ReverseLookupDialogModel>(), game.Get<ReverseLookupDataModel>());
        var item = game.Get<ItemMasterModel>().GetMasterByCode("drop")!;
        game.Wait(model.Initialize(new ItemDTO(item), 5));
        // Counts how often the dialog calls its first command action; going to the shop must do so
        // exactly once.
        var closed = 0;
        model.SetCommandActions(() => closed++, null, null);

        var shown = game.Dialogs.Show(model);
        game.Run(.6);
        Assert.True(game.Sees("しずく") && game.Sees("必要数"));
        // Scrolls the list, so that the rows further down can be tapped.
        game.Drag(new(900, 300), new(900, 700));
        game.Run(1);
        // The stage is not yet within reach, so its row is inactive. A tap on it must bring up a
        // notice and leave the list open below, ready for the next tap.
        var covered = game.Labels().First(label => label.Text == "塔 頂上をクリア").Place;
        game.Tap(covered.ToWorld(covered.Box.Center));
        game.UntilSeen("まだ挑めません");
        game.Run(.4);
        game.Tap("閉じる");
        game.Run(.4);
        game.Tap("交換所");
        game.Settle();
        // The choice of the shop ends the dialog as well: its task is complete before the player
        // goes back.
        Assert.Equal(("Shop", 1, true), (game.Scenes.ActiveSceneCode, closed, shown.IsCompleted));
        game.Back();
        game.UntilSeen("必要数");
        Assert.True(game.Sees("しずく"));
        // Reopening the list has used up the request, so the next visit to this screen starts
        // without it.
        Assert.False(data.IsReOpenDialog("ItemList"));
    }
}
