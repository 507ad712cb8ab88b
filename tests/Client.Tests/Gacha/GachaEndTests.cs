/*
 * Lets a gacha expire under the player's hands and checks that one message appears and the gacha
 * leaves the list. Both cases perform the same tap through Ask; they differ in whether it comes
 * before or after the clocks move. The server's clock and the client's are advanced separately and
 * have to stay in step.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Gacha;

public sealed class GachaEndTests
{
    /// <summary>The time runs out as the player taps the button, or while the game asks for confirmation.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gacha_that_ends_in_the_afternoon_disappears_after_one_message(bool isAsked)
    {
        const string luckyBag = "幸運の小袋";
        // Starts one minute before the fourth hour after noon, so the two minutes added below end
        // one minute past it.
        using var friday = ServerFixture.At(ServerFixture.Noon.AddDays(2).AddHours(4).AddMinutes(-1));
        using var game = new HomeGame(friday, given: static player => player.Get<ItemsSection>().Amounts[Lotteries.CharmTicket] = 5);
        game.TapThrough("ガチャ");
        var model = game.Get<GachaSceneModel>();
        var gacha = model.GetAvailableGachaMasters().Single(static gacha => gacha.Name == luckyBag);
        game.TapThrough(model.GetGachaTabMasters().First(tab => tab.Code == gacha.GachaTabCode).Name);
        model.SelectCurrentGachaMaster(gacha);
        game.Idle();
        if (isAsked)
            Ask();
        // Both sides move by 120 seconds. With only one of them moved, client and server would
        // disagree on whether the gacha is over.
        friday.Now += TimeSpan.FromMinutes(2);
        ServerTime.AddSeconds(120);

        if (isAsked)
        {
            // With the question already open, the draw reaches the server and is refused there.
            // The other case stops in the client, so no connection error is tolerated for it.
            game.Tolerate(nameof(ConnectionErrorException));
            game.TapWhenFree("引く");
            game.Read("このガチャは開催期間外です。");
        }
        else
        {
            Ask();
            game.Read("このガチャは終了しました。");
        }
        game.Settle();
        game.Idle();

        Assert.DoesNotContain(model.GetAvailableGachaMasters(), static gacha => gacha.Name == luckyBag);
        Assert.NotEqual(luckyBag, model.CurrentGachaMaster?.Name);
        Assert.Equal(nameof(SceneCodes.Gacha), game.Scenes.ActiveSceneCode);

        void Ask()
        {
            game.Tap(game.Find<View.Gacha.GachaButtonsView>().Object.FindDeep(GachaContent.ButtonOf(gacha.Code, 1))!);
            game.Idle();
        }
    }
}
