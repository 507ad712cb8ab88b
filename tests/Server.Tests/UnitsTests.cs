/*
 * Checks the rules for growing units: what growth costs, what is refused, and what becomes of
 * copies and boxes. The tests put items or state in place on a fresh server, send the calls of the
 * game, mostly units/reinforce with a body from Growth.Of, and read the result from the answer or
 * from a later call. A growth request names the level to reach and not the steps to add, which is
 * why it can be repeated.
 */
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class UnitsTests
{
    static readonly string _unit = Codes.Unit(1);
    static readonly string _piece = Codes.PieceOf(_unit);

    [Fact]
    public async Task Growth_is_paid_once_however_often_it_is_sent()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.UnitCoin, 100));
        // A unit can't rise above its player's level, so without this the level 3 below would be
        // refused.
        await server.Get<PlayerStore>().Change(1, state => state.Get<PlayerSection>().Level = 10);
        var before = (await player.Get("units")).Find("user_data.units", "unit_code", _unit);
        var id = before.GetProperty("id").GetInt64();

        // Levels 1 and 2 cost 24 and 38.
        foreach (var _ in new int[2])
        {
            // The second round sends the same request again. The unit already has level 3, so it
            // must succeed without another payment.
            var grown = await player.Ok("POST", "units/reinforce", Growth.Of(id, level: 3));
            Assert.Equal(3, grown["user_data.units.0.level"].GetInt32());
            Assert.True(grown["user_data.units.0.base_hp"].GetInt32() > before.GetProperty("base_hp").GetInt32());
        }

        await player.Login();
        // 100 coins less 24 and 38 leave 38. Paying again would need 62, which is more than that.
        Assert.Equal(38, (await player.Login()).Find("user_data.items", "item_code", Codes.UnitCoin).GetProperty("quantity").GetInt32());
        var refused = await player.Post("units/reinforce", Growth.Of(id, level: 4));
        Assert.Equal(AppStatus.Dialog, refused.Status);
        Assert.Equal(3, (await player.Get("units")).Find("user_data.units", "id", id).GetProperty("level").GetInt32());
    }

    [Fact]
    public async Task The_first_star_brings_the_equipment_whether_the_client_names_it_or_not()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (_piece, 20), (Codes.Whetstone, 3), (Codes.SealCoin, 400), (Codes.InkOf(Heroes.All[0].Element), 2));
        // The materials are there, but the unit has no equipment before its first star, so naming
        // it is refused.
        Assert.Equal(AppStatus.Dialog, (await player.Post("units/reinforce", Growth.Of(1, gear: "gear_" + _unit))).Status);

        var starred = await player.Ok("POST", "units/reinforce", Growth.Of(1, stars: 2));
        // The request names no equipment, yet the star brings it at level 0.
        Assert.Equal(0, starred["user_data.units.0.equipment.0.level"].GetInt32());

        // Repeats the star, which is already reached, together with a first level of the
        // equipment. That level takes all three whetstones.
        var sharpened = await player.Ok("POST", "units/reinforce", Growth.Of(1, stars: 2, gear: "gear_" + _unit, gearLevel: 1));
        Assert.Equal(1, sharpened["user_data.units.0.equipment.0.level"].GetInt32());
        Assert.Equal(0, sharpened.Find("user_data.items", "item_code", Codes.Whetstone).GetProperty("quantity").GetInt32());
    }

    [Fact]
    public async Task A_friend_whose_quest_was_won_before_is_open_to_a_bond()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var friend = Codes.Unit(8);
        // The quest is won before the unit is owned, so receiving the unit has to look back at
        // quests already won.
        await server.Change(state =>
        {
            state.Win(server.Get<GameWorld>(), BondContent.QuestOf(friend));
            state.Send(Codes.ItemOf(friend), 1, "");
        });
        await player.Ok("POST", "presents/receive_all", new { mission_category_code = "", order_type = "asc" });
        // Level 0 means that the bond is open but hasn't grown yet.
        Assert.Equal(0, (await player.Get("units")).Find("user_data.units", "unit_code", friend).GetProperty("bond_level").GetInt32());
    }

    [Theory]
    [InlineData(true, AppStatus.Success, 0, 3)]
    [InlineData(false, AppStatus.Dialog, 2, 4)]
    public async Task Boxes_open_for_what_is_short_only_when_asked(bool useBoxes, AppStatus status, int inkLeft, int boxesLeft)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var ink = Codes.InkOf(Heroes.All[0].Element);
        await server.Give(1, (Codes.UnitCoin, 100), (ink, 2), (BoxContent.InkBox, 4));

        // The boost needs more ink than the two at hand. With boxes allowed, one of the four is
        // opened and all the ink is used up; otherwise the call is refused and both amounts stay.
        var reply = await player.Post("units/reinforce", Growth.Of(1, boosts: 1, useBoxes: useBoxes));

        Assert.Equal(status, reply.Status);
        var items = await player.Login();
        Assert.Equal(inkLeft, items.Find("user_data.items", "item_code", ink).GetProperty("quantity").GetInt32());
        Assert.Equal(boxesLeft, items.Find("user_data.items", "item_code", BoxContent.InkBox).GetProperty("quantity").GetInt32());
    }

    [Theory]
    [InlineData(99, 1, "", -1)]
    [InlineData(1, 1000, "", -1)]
    [InlineData(1, 2, "", -1)] // above the player's own level
    [InlineData(1, 1, "gear_unit_0002", -1)]
    [InlineData(1, 1, "nothing", -1)]
    [InlineData(1, 1, "", 0)] // only the hero's quest opens the bond
    public async Task Impossible_growth_is_refused(long unit, int level, string gear, int bond)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Gives so many coins that a refusal can't be due to the price of a level.
        await server.Give(1, (Codes.UnitCoin, 1_000_000_000));

        Assert.Equal(AppStatus.Dialog, (await player.Post("units/reinforce", Growth.Of(unit, level, gear: gear, bond: bond))).Status);
    }

    [Fact]
    public async Task Copies_beyond_the_last_star_and_awakening_become_coins()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // All stars take 200 pieces and all awakenings 100.
        await server.Give(1, (Codes.UnitCoin, 0), (_piece, 299));
        // Puts a single present of three copies in place of whatever was waiting, with an id the
        // test can name.
        await server.Prepare<PresentsSection>(presents =>
            presents.Waiting = [
                new()
                {
                    Id = 99,
                    ItemCode = Codes.ItemOf(_unit),
                    Quantity = 3,
                },
            ]
        );

        var taken = await player.Ok("POST", "presents/receive", new { present_id = 99 });

        // Of the 300 pieces a unit can use, 299 are there, so one is still missing. The first copy
        // becomes 10 pieces, which makes 309. Nothing is missing then, and the other two become
        // coins, counted from the 0 set above.
        int Owned(string code) => taken.Find("user_data.items", "item_code", code).GetProperty("quantity").GetInt32();
        Assert.Equal(309, Owned(_piece));
        Assert.Equal(2 * StickerContent.CoinsForSpare(Heroes.All[0].Stars), Owned(Codes.UnitCoin));
    }

    [Fact]
    public async Task A_favourite_stays_one_until_the_next_tap()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        // The calls carry no wanted value, so each one turns the mark over: on with the first tap,
        // off with the second. Units and seals follow the same rule.
        foreach (var isFavorite in new[] { true, false })
        {
            var unit = await player.Ok("POST", "units/update_favorite", new { unit_id = 2 });
            Assert.Equal((2, isFavorite), (unit["user_data.units.0.id"].GetInt32(), unit["user_data.units.0.is_favorite"].GetBoolean()));
            var seal = await player.Ok("POST", "seals/update_favorite", new { seal_code = Codes.Seal(1) });
            Assert.Equal(isFavorite, seal["user_data.seals.0.is_favorite"].GetBoolean());
        }
    }
}
