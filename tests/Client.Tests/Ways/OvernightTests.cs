/*
 * Keeps a game open while the date changes, follows it through the title screen back home, and
 * compares its screens with those of a newly started game. ComesHome is polled until it reports
 * home, taking at most one step per call.
 */
using System.Numerics;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Ways;

public sealed class OvernightTests
{
    static readonly string[] _yes = ["同意する", "はい", "OK", "はじめる"];

    [Fact]
    public void A_game_that_stays_open_over_Monday_knows_the_new_week_like_a_fresh_one()
    {
        // Counted from twelve o'clock this is 03:59, and the five minutes added below make it
        // 04:04.
        using var server = ServerFixture.At(ServerFixture.Noon.AddDays(5).AddHours(-8).AddMinutes(-1));
        Comparison.AssertNothingIsStale(server, game =>
        {
            // The server's clock and the game's ServerTime are separate, so both move by the same
            // 300 seconds.
            server.Now += TimeSpan.FromMinutes(5);
            ServerTime.AddSeconds(300);
            _ = game.Get<LoginBonusModel>().GetLoginBonus();
            game.UntilSeen("日付が変わりました");
            game.Run(.5);
            game.Tap("OK");
            game.UntilSeen("はじめる", 60);
            game.Until(() => ComesHome(game), "home", 180);
            game.KnowAll(server);
        });
    }

    /// <summary>Takes one step from the title screen towards home: agrees, and closes news and rewards.</summary>
    static bool ComesHome(HomeGame game)
    {
        game.Run(.5);
        if (Mirel.MVRP.SceneLoadingManager.IsLoading)
            return false;
        var screen = game.Scenes?.ActiveSceneCode;
        if (_yes.FirstOrDefault(game.Texts().Contains) is { } yes)
            game.Tap(yes);
        else if (screen == nameof(SceneCodes.Scenario))
            game.Wait(game.Get<Model.Scenario.SceneModel>().EndScenario(isTutorial: false));
        else if (screen == nameof(SceneCodes.LoginBonus))
            game.Tap(new Vector2(960, 40));
        // The screen was read before the tap, so arriving home is reported by the next call.
        return screen == nameof(SceneCodes.Home);
    }
}
