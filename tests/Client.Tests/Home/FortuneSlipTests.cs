using Mirel.Engine;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Home;

public sealed class FortuneSlipTests(ServerFixture server)
{
    [Fact]
    public void TheFirstLuckOfTheDayIsFreeAndTheNextTakesGems()
    {
        using var game = new HomeGame(server);
        game.Tap("おみくじ");
        game.UntilSeen("無料！");
        game.Run(1);
        game.Tap(game.Find<Tarvo.View.Shared.ItemGachaButtonView>().Object);
        game.UntilSeen("獲得報酬");
        game.Run(1);
        game.Save("fortune");
        Assert.Equal(1, game.Get<GachaModel>().Gachas.Max(gacha => gacha.Count));
        game.Press(Key.Escape);
        // The luck may have been gems.
        game.UntilSeen($"所持 {game.Get<PlayerDataModel>().Gem.TotalGem}");
        game.Run(.5);
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("所持"));
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }
}
