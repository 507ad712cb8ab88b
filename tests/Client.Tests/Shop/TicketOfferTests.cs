/*
 * Lets a gacha end while its ticket is on offer, and checks that the tap leads to a notice and
 * back to the bare shop.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.View.Shop;

namespace Tarvo.Client.Tests.Shop;

public sealed class TicketOfferTests
{
    [Fact]
    public void A_ticket_whose_gacha_ends_during_the_confirmation_leads_back_to_the_shop()
    {
        // 230 minutes after noon is 15:50, and the 15 minutes added later make it 16:05.
        using var server = ServerFixture.At(ServerFixture.Noon.AddDays(2).AddMinutes(230));
        using var game = new HomeGame(server);
        game.TapAndSettle("ショップ");
        game.TapWhenFree("星くず屋");
        game.TapGoods("幸運の引換券");
        game.UntilSeen("購入の確認");
        game.Look("ticket-offer");

        // The lucky bag closes on Friday at four.
        server.Now = server.Now.AddMinutes(15);
        game.Tap(game.Find<ShopMiniItemView>().Object);
        game.Read("ショップ情報が更新されました");
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }
}
