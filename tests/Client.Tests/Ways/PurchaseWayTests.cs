/*
 * Recovers stamina and buys gems from the header of each screen that offers both, then compares
 * what the screen shows at once with what it shows after a visit home. Differences from all
 * screens are collected before the assertion.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Kit;
using Tarvo.Server.State;
using Tarvo.View;

namespace Tarvo.Client.Tests.Ways;

/// <summary>Purchases and items used over a screen show there at once, not only on the next visit.</summary>
public sealed class PurchaseWayTests(ServerFixture server)
{
    [Fact]
    public void Screens_show_what_is_bought_over_them()
    {
        using var game = HomeGame.OfVeteran(server, static player => player.Get<PlayerSection>().Stamina = 7);
        game.BeOfAge();
        game.KnowAll(server);
        var (found, visited) = (new List<string>(), 0);
        foreach (var (name, _, _) in Visits.Screens.Where(static screen => screen.Name != "home"))
        {
            game.Visit(name);
            var chips = game
                .Stage.Scenes.Active.FindAny<ShareHeaderPlayerInfoView>()
                ?.Object.GetAllInChildren<AmountChip>()
                .Where(chip => chip.IsLive && game.IsFree(chip.Plus))
                .ToList();
            // Goes on only with exactly two usable chips, stamina first and gems second. A missing
            // header gives null and is skipped too.
            if (chips is not [var stamina, var gems])
                continue;
            visited++;
            game.Tap(stamina.Plus);
            game.Idle();
            game.TapThrough("使う", "回復する");
            game.Rest();
            game.Tap(gems.Plus);
            game.Order("ジェム 100個");
            game.TapWhenFree("支払う");
            game.Read("購入が完了しました");
            game.Rest();
            game.Run(1);
            var shown = game.Notes();
            game.Visit("home");
            game.Visit(name);
            // The notes of the new visit are the expected side, and those taken right after the
            // purchase are checked against them.
            found.AddRange(Visits.Differences(name, game.Notes(), shown));
        }
        Assert.Empty(found);
        // Skipped screens add no differences, so without this minimum of 11 the test could pass
        // having bought nothing.
        Assert.True(visited > 10, $"Only {visited} screens have a header to buy from.");
    }
}
