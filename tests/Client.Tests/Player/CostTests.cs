/*
 * Checks how the client's models reckon with what the player owns: which cost a draw takes, when
 * total power is reported, and how item boxes fill a shortage. Each test starts its own game
 * against the shared server, passes the title, overwrites the few values it needs in the models
 * and then asks those models directly.
 */
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Server.Content;

namespace Tarvo.Client.Tests.Player;

public sealed class CostTests(ServerFixture server)
{
    /// <summary>Gems are counted apart from items, but also pay for draws. Some draws accept only paid ones.</summary>
    [Theory]
    [InlineData(Codes.FreeGem, Codes.FreeGem, true)]
    [InlineData(Codes.PaidGem, Codes.GachaTicket, false)]
    public void A_draw_takes_the_first_cost_that_the_player_can_pay(string gem, string taken, bool canPull)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        game.Get<PlayerDataModel>().UpdateGem(new() { Free = 100, Paid = 250 });
        var button = new GachaButtonMaster { Requires = [Cost(Codes.GachaTicket, 1, 1), Cost(gem, 300, 2)] };

        Assert.Equal(taken, game.Get<GachaModel>().GetRequiredItem(button)?.ItemCode);
        Assert.Equal(canPull, game.Get<GachaModel>().CanPullGachaForGachaButton(button, false));

        static GachaButtonRequiredMaster Cost(string item, int amount, int priority) =>
            new()
            {
                ItemCode = item,
                ItemAmount = amount,
                Priority = priority,
            };
    }

    [Fact]
    public void Power_is_not_reported_while_the_server_lacks_the_growth()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var (units, player) = (game.Get<UnitModel>(), game.Get<PlayerModel>());
        // This growth is made in the local model only. The task must then be complete as soon as
        // it is returned, which it could not be if it waited for a server's reply.
        units.Enhancement(units.GetUnitByCode(Codes.Unit(1))!, new() { Level = 2 });

        Assert.True(player.UpdateTotalPower().IsCompletedSuccessfully);
    }

    /// <summary>
    /// The player has 2 of the 5 inks, so 3 are missing and each box stands for one. With 5 boxes,
    /// 3 are used and 2 remain; with 1 box the ink ends at 2 + 1 - 5 = -2. The negative quantity is
    /// the shortage that is still open.
    /// </summary>
    [Theory]
    [InlineData(0, -3, 0)]
    [InlineData(1, -2, 0)]
    [InlineData(5, 0, 2)]
    public void Boxes_cover_what_is_missing(int boxes, int left, int boxesLeft)
    {
        const string box = "item_box_0001";
        var ink = Codes.InkOf(Data.Enum.Shared.UnitEnum.ELEMENT.Red);
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var items = game.Get<ItemModel>();
        items.UpdateItems([new() { ItemCode = ink, Quantity = 2 }, new() { ItemCode = box, Quantity = boxes }]);

        items.UpdateQuantityWithItemBox(new Dictionary<string, int> { [ink] = 5 });

        Assert.Equal(left, items.GetItemByCode(ink)!.Quantity);
        Assert.Equal(boxesLeft, items.ItemBoxDictionary[box].Quantity);
    }
}
