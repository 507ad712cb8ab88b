/*
 * Checks how the present box hands out its contents: one by one, all together, past a deadline,
 * without room for stamina, and for every item in the game's data. The tests either use the
 * presents that a new player starts with or send their own through PlayerStore.Change, then take
 * them over the API and compare the box, the reward and the player's amounts. Taking changes the
 * box, so each expected count depends on the calls before it.
 */
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class PresentsTests
{
    [Fact]
    public async Task A_present_is_taken_once_and_all_others_together()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var box = await player.Get("presents");
        var first = box["user_data.present_boxes.presents.0"];
        var (id, gems) = (first.GetProperty("id").GetInt64(), first.GetProperty("quantity").GetInt32());
        // Read before anything is taken, because the reply below gives the new total and not just
        // the gain.
        var before = (await player.Login())["user_data.gem.free"].GetInt32();

        var taken = await player.Ok("POST", "presents/receive", new { present_id = id, mission_category_code = "" });
        // The id has left the waiting list, so the same request again gets a dialog and not a
        // second reward.
        Assert.Equal(AppStatus.Dialog, (await player.Post("presents/receive", new { present_id = id, mission_category_code = "" })).Status);

        Assert.Equal(before + gems, taken["user_data.gem.free"].GetInt32());
        // The reward block holds this present alone, while user_data holds the total after it.
        Assert.Equal(gems, taken["reward.gem.free"].GetInt32());
        Assert.Equal(id, taken["user_data.present_boxes.received_presents.0.id"].GetInt64());

        var rest = await player.Ok("POST", "presents/receive_all", new { mission_category_code = "", order_type = "asc" });
        Assert.Equal(0, rest["user_data.present_boxes.total_count"].GetInt32());
        // The gems taken earlier stood at index 0 of this list. A later batch comes before them.
        Assert.Equal(BoxContent.InkBox, rest["user_data.present_boxes.received_presents.0.item_code"].GetString());
        // An empty box is answered with a dialog, not with an empty success.
        Assert.Equal(AppStatus.Dialog, (await player.Post("presents/receive_all", new { order_type = "asc" })).Status);
    }

    [Fact]
    public async Task Expired_presents_are_gone_and_stamina_waits_for_room()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                // Removes the presents of a new player, so that the counts below concern only the
                // three sent here.
                state.Get<PresentsSection>().Waiting.Clear();
                // The last argument is the deadline. It equals the present moment, which already
                // counts as expired, so two of the three presents are shown.
                state.Send(Codes.UnitCoin, 1, "昨日まで", server.Clock.Now);
                state.Send(Codes.Stamina, 900, "元気");
                state.Send(Codes.SealCoin, 1, "のり");
            });

        Assert.Equal(2, (await player.Get("presents"))["user_data.present_boxes.total_count"].GetInt32());
        // The expected words mean the time limit for receiving a present.
        Assert.Contains("受取期限", (await player.Post("presents/receive", new { present_id = 4 })).Message);
        var all = await player.Ok("POST", "presents/receive_all", new { order_type = "asc" });

        // 900 stamina don't fit, so that present stays in the box while the request as a whole
        // succeeds. The seal coin is the one icon in the reward.
        Assert.Equal("元気", all["user_data.present_boxes.presents.0.body_text"].GetString());
        Assert.Equal(1, all["reward.icon_result"].GetArrayLength());
    }

    [Fact]
    public async Task Experience_adds_up_beyond_the_highest_rank()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                // At rank 100 experience can't lead to a further rank.
                state.Get<PlayerSection>().Level = 100;
                state.Send(Codes.PlayerExp, 5000, "");
            });

        await player.Ok("POST", "presents/receive_all", new { order_type = "asc" });

        // The points remain as they are; they aren't cut off, lost or exchanged.
        Assert.Equal(5000, (await player.Login())["user_data.player.exp"].GetInt32());
    }

    /// <summary>Every item that a present, a reward or a shop may hold is converted to what it stands for.</summary>
    [Fact]
    public async Task Everything_that_exists_can_be_given()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var items = server.Get<GameWorld>().Rows<ItemMaster>();
        await server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                // One present for each item row, so an item without a working conversion shows up
                // here as soon as it is added to the data.
                foreach (var item in items)
                    state.Send(item.Code, 1, item.Name);
            });

        var counted = new List<string?>();
        var left = (await player.Ok("GET", "presents"))["user_data.present_boxes.total_count"].GetInt32();
        while (left > 0)
        {
            var taken = await player.Ok("POST", "presents/receive_all", new { order_type = "asc" });
            // Notes each code that the server reports as a counted item after a batch. An item
            // that was turned into something else must not be among them.
            counted.AddRange(taken["user_data.items"].EnumerateArray().Select(item => item.GetProperty("item_code").GetString()));
            // With 250 waiting, for example, 150 or 151 may remain.
            var rest = taken["user_data.present_boxes.total_count"].GetInt32();
            // A hundred are taken at once. The subscription among them sends a present by itself.
            Assert.InRange(rest - Math.Max(0, left - 100), 0, 1);
            left = rest;
        }

        // Looks for items that have a kind and aren't shown, yet ended up in the player's item
        // list. Their kind and name make up the failure message.
        Assert.Empty(
            items
                .Where(item => item.KindCode.Length > 0 && !item.IsShow && counted.Contains(item.Code))
                .Select(item => $"{item.Kind} {item.Name}")
        );
    }
}
