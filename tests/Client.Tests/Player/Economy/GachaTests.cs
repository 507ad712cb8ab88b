/*
 * Checks how answers to gacha requests spread over the models: counts, items, gems and ceiling
 * points, and the scene that presents the result. Tests load small master tables with Tables, put
 * a canned answer under the request's path, make the call and read the models. The tables have to
 * be loaded first, as the results are looked up in them for names and rarities. The last two tests
 * cover the list of gachas, its failure and its sold out buttons.
 */
using System.Text.Json.Nodes;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class GachaTests : ProgressTest
{
    const string World = """
        {"item_masters":[{"code":"coin","name":"かい"},{"code":"piece","name":"かけら"}],
         "unit_masters":[{"code":"head","rarity":3,"category":1},{"code":"rare","rarity":2,"category":2}]}
        """;

    /// <summary>
    /// RESULT is a placeholder for the key under which the picks arrive. Each test replaces it,
    /// with gacha_result for draws and gacha_ceiling_result for exchanges.
    /// </summary>
    const string Result = """
        {"user_data":{"gachas":[{"gacha_code":"G","count":3}],"items":[{"item_code":"coin","quantity":7}],"gem":{"free":1,"paid":2},
          "gacha_ceilings":[{"gacha_ceiling_code":"C","point":4}],"gacha_ceiling_items":[{"gacha_ceiling_item_code":"I","count":1}]},
         "reward":{"RESULT":{"picks":[
           {"main_icon":{"item_code":"coin","quantity":2}},
           {"main_icon":{"item_code":"coin","quantity":3}},
           {"main_icon":{"unit_code":"rare","exchange_items":[{"item_code":"piece","item_amount":20}]}},
           {"main_icon":{"unit_code":"head"},"sub_icon":{"item_code":"piece","quantity":5}}],
          "extend_items":[{"item_code":"piece","quantity":1}]}}}
        """;

    [Fact]
    public void A_draw_is_merged_and_ready_to_be_shown()
    {
        Tables(World);
        Server.Answers["gachas/multiple_pick"] = Result.Replace("RESULT", "gacha_result");
        // The scene is left in a late state on purpose, so that the check for Initializing proves
        // the draw has put it back.
        Get<GachaResultSceneModel>().SetState(GachaResultSceneModel.StateEnum.ShowButtons);

        Call(Get<GachaModel>().MultiplePick("B", 12));

        Assert.Equal(3, Get<GachaModel>().GetGacha("G")!.Count);
        Assert.Equal(7, Get<ItemModel>().GetItemByCode("coin")!.Quantity);
        Assert.Equal(3, Get<PlayerDataModel>().Gem.TotalGem);
        var scene = Get<GachaResultSceneModel>();
        // The 12 is the second argument of the draw. It is kept as the points before the draw,
        // apart from the 4 that the answer brings.
        Assert.Equal((GachaResultSceneModel.StateEnum.Initializing, 12), (scene.State, scene.BeforeCeilingPoint));
        // The two units differ in their master records: rarity 2 leads to Rare, and rarity 3 in
        // category 1 leads to God or above.
        Assert.Equal(RewardItemForEffectWrap.DecisionsStateEnum.Rare, scene.GachaResultPicks[2].DecisionsState);
        Assert.True(scene.GachaResultPicks[3].DecisionsState >= RewardItemForEffectWrap.DecisionsStateEnum.God);
        Assert.Equal("かけら", scene.GachaResultExtendItems[0].ItemMaster.Name);
        // Equal items are added up over the picks: 2 + 3 coins, and 20 pieces in exchange for the
        // unit rare plus 5 from the sub icon of the last pick. The one piece in extend_items is
        // not part of the 25.
        Assert.Equal([("coin", 5), ("piece", 25), ("", 0)], scene.GetPicksSummary().Select(part => (part.ItemCode, part.Quantity)));
        // The summary must add up without touching the picks. If it summed into the first coin
        // icon, this would be 5.
        Assert.Equal(2, scene.GachaResultPicks[0].RewardItem.MainIcon.Quantity);
    }

    [Fact]
    public void A_draw_that_stays_on_the_gacha_screen_counts_its_points()
    {
        Tables(World);
        Server.Answers["gachas/multiple_pick"] = Result.Replace("RESULT", "gacha_result");

        Call(Get<GachaModel>().MultipleItemPick("B", 0));

        Assert.Equal(4, Get<GachaModel>().GetGachaCeiling("C")!.Point);
    }

    /// <summary>A list of what it brought replaces the result screen.</summary>
    [Fact]
    public void A_draw_of_items_alone_counts_its_points_before_they_decide_what_is_offered()
    {
        Tables(World);
        var picks = JsonNode.Parse(Result.Replace("RESULT", "gacha_result"))!;
        // Without the last two picks, which hold the units, only the two coin picks are left.
        picks["reward"]!["gacha_result"]!["picks"]!.AsArray().RemoveRange(2, 2);
        Server.Answers["gachas/multiple_pick"] = picks.ToJsonString();
        // Only the first notification is recorded, since later ones find a value already there. A
        // ceiling that isn't merged yet gives 0, so items announced too early would fail with 0,
        // and no announcement at all with null.
        int? points = null;
        using var listening = Get<ItemModel>()
            .ServerChangedObservable.Subscribe(_ => points ??= Get<GachaModel>().GetGachaCeiling("C")?.Point ?? 0);

        Call(Get<GachaModel>().MultiplePick("B", 0));

        Assert.Equal(4, points);
    }

    [Fact]
    public void An_exchange_moves_points_and_counts()
    {
        Tables(World);
        Server.Answers["gachas/point_trade"] = Result.Replace("RESULT", "gacha_ceiling_result");

        Call(Get<GachaModel>().PointTrade("G", "I", 300));

        Assert.Equal(4, Get<GachaModel>().GetGachaCeiling("C")!.Point);
        Assert.Equal(1, Get<GachaModel>().GetGachaCeilingItem("I")!.Count);
        // The same picks as in a draw are marked as exchanged, which the answer's icons don't say
        // themselves.
        Assert.All(Get<GachaResultSceneModel>().GachaResultPicks, pick => Assert.True(pick.RewardItem.MainIcon.IsPointExchange));
    }

    [Fact]
    public void A_list_that_fails_to_load_changes_nothing()
    {
        // No answer is set for the list, so the request fails. That is reported through IsSuccess
        // instead of an exception, and the gacha known before must remain.
        Get<GachaModel>().UpdateGachas([new() { GachaCode = "G" }]);

        Assert.False(Call(Get<GachaModel>().Get(true, false)).IsSuccess);

        Assert.NotNull(Get<GachaModel>().GetGacha("G"));
    }

    /// <param name="drawn">How often the player has drawn; null for no record.</param>
    [Theory]
    [InlineData(null, 3, true)]
    [InlineData(2, 3, true)]
    [InlineData(3, 3, false)]
    [InlineData(3, 0, true)]
    public void A_sold_out_button_closes_its_gacha(int? drawn, int limit, bool available)
    {
        // With three dollar signs only triple braces insert a value, which leaves the single and
        // double braces of the JSON as they are. For null the gachas array stays empty instead of
        // holding a record with a count of 0.
        Server.Answers["gachas"] = $$$"""
            {"master":{"gacha_masters":[{"code":"G","gacha_tab_code":"T"}],"gacha_step_masters":[{"code":"S","gacha_code":"G","count":1}],
             "gacha_button_masters":[{"code":"B","gacha_code":"G","gacha_step_code":"S","buy_limit":{{{limit}}}}]},
             "user_data":{"gachas":[{{{(drawn is null ? "" : $$"""{"gacha_code":"G","count":{{drawn}}}""")}}}]}}
            """;
        Assert.True(Call(Get<GachaModel>().Get(false, true)).IsSuccess);

        Assert.Equal(available, Get<GachaModel>().CheckGachaAvailable(new GachaMaster { Code = "G" }, 1));
    }
}
