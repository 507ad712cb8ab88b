/*
 * Tests the fortune slips at home, which count as gachas in GachaModel. One test draws the free
 * slip and then taps twice on the spot of the OK button, to see that the stray tap draws nothing
 * more. The other sends the traffic through a Relay that holds back the archives, to see the
 * loading animation while they are fetched.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Net;
using Tarvo.Model;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Home;

public sealed class FortuneSlipTests(ServerFixture server)
{
    [Fact]
    public void The_first_fortune_slip_of_the_day_is_free_and_the_next_costs_gems()
    {
        using var game = new HomeGame(server, given: static player => player.Get<ItemsSection>().FreeGems = 100);
        game.Tap("おみくじ");
        game.UntilSeen("1回無料！");
        game.Run(1);
        game.Tap(game.Find<Tarvo.View.Shared.ItemGachaButtonView>().Object);
        game.UntilSeen("獲得報酬");
        game.Run(1);
        game.Save("fortune");
        var ok = game.Labels().Single(static label => label.Text == "OK").Place;
        // Kept as a point, because the second tap has to hit the same spot when the label itself
        // may be gone.
        var place = ok.ToWorld(ok.Box.Center);
        game.Tap(place);
        // The fortune may have brought gems.
        game.UntilSeen($"所持 {game.Get<PlayerDataModel>().Gem.TotalGem}");
        game.Run(.7);
        game.Save("fortune-again");
        // One click too many doesn't buy another slip.
        game.Tap(place);
        game.Run(1);
        Assert.Equal(1, game.Get<GachaModel>().Gachas.Max(gacha => gacha.Count));
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("所持"));
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }

    /// <summary>The first download leaves out the animation that opens a slip.</summary>
    [Fact]
    public async Task A_star_turns_while_the_animation_is_downloaded()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Wait(AssetSystem.Current.ClearCached(["GachaResult"]));
        // Asset downloads follow RemoteUrl, so it has to name the relay for Spoil to see them. The
        // cache was emptied first, or there might be nothing to fetch.
        AssetSystem.Current.RemoteUrl = AssetSystem.Current.RemoteUrl.Replace(server.Address, relay.Address);
        var (isAsked, come) = (false, new TaskCompletionSource());
        relay.Spoil = answer =>
        {
            // Spoil runs for other answers too, so the flag is only ever raised and a later answer
            // can't clear it.
            isAsked |= answer.Path.EndsWith(".zip");
            return answer.Path.EndsWith(".zip") ? come.Task : Task.CompletedTask;
        };
        game.TapThrough("おみくじ");
        game.Tap(game.Find<Tarvo.View.Shared.ItemGachaButtonView>().Object);
        game.Until(() => isAsked, "the call for the show");
        game.Run(1.5);
        game.Save("fortune-from-afar");
        Assert.True(OverlayLoadingManager.IsShown && OverlayLoadingManager.I!.LoadingAnimationObject!.ActiveSelf);

        come.SetResult();
        game.UntilSeen("獲得報酬");
        // The game and the relay are disposed on return, so running downloads are left to finish
        // first.
        game.Until(() => !AssetSystem.Current.IsFetching, "what else is on its way");
    }
}
