/*
 * Tests the opening of item boxes: a box whose list the player chooses, a box that draws at
 * random, and requests that must leave the boxes unopened. Each test gives the player boxes, posts
 * the body that Box builds, and checks the quantities afterwards.
 */
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class ItemBoxesTests
{
    [Fact]
    public async Task A_box_gives_the_list_that_was_chosen()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (BoxContent.SupplyBox, 3));

        var opened = await player.Ok("POST", "items/open_box", Box(BoxContent.SupplyBox, 2, BoxContent.SupplyBox + "_3"));

        // Two of the three boxes are opened, so one is left, and the reply shows two results.
        Assert.Equal(1, opened.Find("user_data.items", "item_code", BoxContent.SupplyBox).GetProperty("quantity").GetInt32());
        Assert.Equal(10, opened.Find("user_data.items", "item_code", Codes.SkillNote).GetProperty("quantity").GetInt32());
        Assert.Equal(2, opened["reward.icon_result"].GetArrayLength());
    }

    [Fact]
    public async Task A_random_box_draws_for_each_one_that_is_opened()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (BoxContent.JunkBox, 200));

        var opened = await player.Ok("POST", "items/open_box", Box(BoxContent.JunkBox, 200, ""));

        // Dividing by 300 gives the number of boxes that held coins. One draw for the whole pile
        // would give 0 or 200, and both lie outside the range.
        var coins = opened.Find("reward.items", "item_code", Codes.UnitCoin).GetProperty("quantity").GetInt32() / 300;
        Assert.InRange(coins, 90, 150);
    }

    /// <summary>
    /// In order: more boxes than the player has, none at all, a list that belongs to another box,
    /// no list where one must be chosen, an owned item that is no box, and an unknown code.
    /// </summary>
    [Theory]
    [InlineData(BoxContent.SupplyBox, 4, BoxContent.SupplyBox + "_1")]
    [InlineData(BoxContent.SupplyBox, 0, BoxContent.SupplyBox + "_1")]
    [InlineData(BoxContent.SupplyBox, 1, BoxContent.InkBox + "_1")]
    [InlineData(BoxContent.SupplyBox, 1, "")]
    [InlineData(Codes.UnitCoin, 1, "")]
    [InlineData("nothing", 1, "")]
    public async Task A_box_that_the_player_lacks_stays_closed(string box, int count, string list)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (BoxContent.SupplyBox, 3), (Codes.UnitCoin, 5));

        Assert.Equal(AppStatus.Dialog, (await player.Post("items/open_box", Box(box, count, list))).Status);
        var items = await player.Login();
        // The status alone would not show whether a box was lost, so the three boxes are counted
        // after a new login.
        Assert.Equal(3, items.Find("user_data.items", "item_code", BoxContent.SupplyBox).GetProperty("quantity").GetInt32());
    }

    static object Box(string code, int count, string list) =>
        new
        {
            item_box_code = code,
            count,
            item_box_reward_code = list,
        };
}
