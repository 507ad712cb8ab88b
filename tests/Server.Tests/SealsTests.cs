/*
 * Checks through the API how seals are levelled and limit broken, and what surplus copies turn
 * into. Each test starts its own server and player, puts items or presents straight into the
 * state, then posts requests and reads the replies. The tests rely on a new player already owning
 * the first seal at level 1.
 */
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class SealsTests
{
    static readonly string _seal = Codes.Seal(1);

    [Fact]
    public async Task Levels_stop_where_limit_breaks_end()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.SealCoin, 1_000_000), (Codes.PieceOf(_seal), 4));

        // Without a limit break a seal reaches level 6.
        Assert.Equal(AppStatus.Dialog, (await player.Post("seals/level_up", new { seal_code = _seal, add_level = 6 })).Status);
        // Five levels on top of level 1 give exactly 6, while the six asked for above would give 7
        // and are refused whole, not cut down to fit.
        var grown = await player.Ok("POST", "seals/level_up", new { seal_code = _seal, add_level = 5 });
        Assert.Equal(6, grown["user_data.seals.0.level"].GetInt32());
        Assert.True(grown.Find("user_data.items", "item_code", Codes.SealCoin).GetProperty("quantity").GetInt32() < 1_000_000);
        Assert.Equal(1, grown["reward.stamps"].GetArrayLength());

        var broken = await player.Ok("POST", "seals/limit_break", new { seal_code = _seal, add_count = 4 });
        Assert.Equal(4, broken["user_data.seals.0.limit_break_count"].GetInt32());
        // Each break uses up one piece, so four breaks empty the stock of 4.
        Assert.Equal(0, broken.Find("user_data.items", "item_code", Codes.PieceOf(_seal)).GetProperty("quantity").GetInt32());
        Assert.Contains(broken["user_data.collection_book.passive_statuses"].EnumerateArray(), static support =>
            support.GetProperty("value").GetInt32() > 0
        );
        // Level 7 was out of reach before the breaks, so success here shows that they raised the
        // limit.
        await player.Ok("POST", "seals/level_up", new { seal_code = _seal, add_level = 1 });
    }

    [Fact]
    public async Task Copies_beyond_the_last_break_become_coins()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.SealCoin, 0), (Codes.PieceOf(_seal), 4));
        await player.Ok("POST", "seals/limit_break", new { seal_code = _seal, add_count = 3 });
        await server.Prepare<PresentsSection>(presents =>
            presents.Waiting = [
                new()
                {
                    Id = 99,
                    ItemCode = Codes.ItemOf(_seal),
                    Quantity = 5,
                },
            ]
        );

        var taken = await player.Ok("POST", "presents/receive", new { present_id = 99 });

        // Three limit breaks are left and there is one piece, so two copies are useful.
        int Owned(string code) => taken.Find("user_data.items", "item_code", code).GetProperty("quantity").GetInt32();
        // One of the 4 pieces is left after three breaks, and two of the five copies join it: 1 +
        // 2 = 3. The other three copies are paid out in coins.
        Assert.Equal(3, Owned(Codes.PieceOf(_seal)));
        // Compares the whole balance, so it holds only if the player had no coins before the
        // present.
        Assert.Equal(3 * StickerContent.CoinsForSpare((int)Stickers.All[0].Rarity), Owned(Codes.SealCoin));
    }

    /// <summary>
    /// Attribute arguments must be constants, so the code is spelled out instead of using _seal.
    /// The first case has an unknown seal with a sound amount; the others have a sound code with
    /// zero, a negative number, and one that would overflow when added to a level.
    /// </summary>
    [Theory]
    [InlineData("seal_9999", 1)]
    [InlineData("seal_0000_0001", 0)]
    [InlineData("seal_0000_0001", -1)]
    [InlineData("seal_0000_0001", int.MaxValue)]
    public async Task Amounts_that_make_no_sense_are_refused(string seal, int amount)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.SealCoin, 1_000_000));

        Assert.Equal(AppStatus.Dialog, (await player.Post("seals/level_up", new { seal_code = seal, add_level = amount })).Status);
        Assert.Equal(AppStatus.Dialog, (await player.Post("seals/limit_break", new { seal_code = seal, add_count = amount })).Status);
        Assert.Equal(1, (await player.Get("seals")).Find("user_data.seals", "seal_code", _seal).GetProperty("level").GetInt32());
    }
}
