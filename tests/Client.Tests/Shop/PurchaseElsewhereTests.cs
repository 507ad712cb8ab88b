/*
 * Opens the gem shop over the unit screen and over the gacha screen and checks that the screen
 * beneath shows what was bought once the shop closes. Buy handles the shop in both tests, and
 * local functions read the screen's numbers before and after. The first test guards growth that
 * only the client knows of yet, the second the prices and the list of gachas.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Units;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter.Gacha;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View;
using Tarvo.View.Gacha;

namespace Tarvo.Client.Tests.Shop;

/// <summary>Purchases over the player's current screen, which has to show them.</summary>
public sealed class PurchaseElsewhereTests(ServerFixture server)
{
    /// <summary>
    /// The caller has to open the shop first. It is closed at the end, because the checks look at
    /// the screen beneath it.
    /// </summary>
    static void Buy(HomeGame game, params string[] packs)
    {
        game.UntilSeen("ジェム 100個");
        game.Idle();
        foreach (var pack in packs)
        {
            game.TapGoods(pack);
            game.TapWhenFree("購入する");
            game.TapWhenFree("支払う");
            game.Read("購入が完了しました");
        }
        game.Close();
    }

    [Fact]
    public void Growth_that_is_not_sent_yet_stays_paid()
    {
        using var screen = new UnitScreen(server, player => player.Get<ItemsSection>().Amounts[Codes.UnitCoin] = 90_000);
        var game = screen.Game;
        game.BeOfAge();
        var (had, level) = (Coins(), screen.Selected.Level);
        game.TapThrough("レベルアップ", "レベルアップ");
        var left = Coins();
        Assert.True(left < had);

        game.Tap(game.Find<ShareHeaderPlayerInfoView>().Object.GetAllInChildren<AmountChip>()[^1].Plus);
        Buy(game, "今週の掘りだし箱");
        // The pack adds 10,000 coins to what was left after two levels. If the server's amounts
        // simply replaced the client's, the coins already spent would come back.
        Assert.Equal((left + 10_000, level + 2), (Coins(), screen.Selected.Level));

        game.TapThrough("レベルアップ");
        game.Save("bought-over-growth");
        var now = (Coins(), screen.Selected.Level);
        Assert.Equal(level + 3, now.Level);
        // Moving to another tab comes before the comparison with the server, which must by then
        // have the same coins and level as the client.
        game.Tap("スター");
        game.Idle();
        Assert.Equal(now, (Coins(), screen.Selected.Level));
        Assert.Equal(now, (OnServer(), screen.OnServer().Level));

        int Coins() => game.Get<ItemModel>().GetItemByCode(Codes.UnitCoin)!.Quantity;

        int OnServer()
        {
            var amount = 0;
            game.OnServer(player => amount = player.Get<ItemsSection>().Amounts[Codes.UnitCoin]);
            return amount;
        }
    }

    [Fact]
    public void Bought_tickets_pay_for_the_next_draw_and_open_their_gacha()
    {
        using var game = HomeGame.OfVeteran(server, static player =>
        {
            // Five tickets are too few for ten draws, so the button starts with a price in gems.
            // Without star tickets, their gacha isn't listed yet.
            var amounts = player.Get<ItemsSection>().Amounts;
            (amounts[Codes.GachaTicket], amounts[Lotteries.StarTicket]) = (5, 0);
        });
        game.BeOfAge();
        game.TapThrough("ガチャ", "ユニット");
        var price = $"{Prices.OfDraws("gacha_0002", 10):N0}";
        Assert.Contains(price, Cost());
        var listed = Listed();

        game.Tap(game.Find<GachaButtonsView>().GemPart.GetAllInChildren<Tarvo.Shared.CustomButton>()[^1].Object);
        Buy(game, "旅立ちのお弁当", "今週の掘りだし箱");

        game.Save("bought-over-gachas");
        // With the bought tickets the ten draws no longer cost gems, so the price must be gone
        // without leaving the screen.
        Assert.DoesNotContain(price, Cost());
        Assert.Equal(listed + 1, Listed());

        int Listed() => game.Find<GachaTabPresenter>().Object.GetAllInChildren<GachaTabItemPresenter>().Count(static gacha => gacha.IsLive);

        // Finds the button anew on each call and skips labels that aren't live, because hidden
        // ones may still hold the old price.
        IEnumerable<string> Cost() =>
            game.Find<GachaButtonsView>()
                .Object.FindDeep("gacha_0002_x10")!
                .GetAllInChildren<Label>()
                .Where(static label => label.IsLive)
                .Select(static label => label.Text);
    }
}
