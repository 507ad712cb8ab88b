using Mirel.MVRP;
using Tarvo.Client.Tests.Home;

namespace Tarvo.Client.Tests.Contests;

/// <summary>The ways between a contest's screen, its stories and its battles.</summary>
static class ContestWays
{
    public static void WaitForScreen(this HomeGame game, SceneCodes screen)
    {
        game.Until(() => game.Scenes?.CurrentSceneCode == screen, $"{screen}");
        game.Settle();
    }

    public static void SkipStoryTo(this HomeGame game, SceneCodes screen)
    {
        game.UntilSeen("スキップ", 60);
        TapUntil(game, screen, "スキップする", "スキップ");
        game.Settle();
    }

    public static void SetOut(this HomeGame game) => TapUntil(game, SceneCodes.Battle, "とじる", "出発");

    public static void LeaveBattleTo(this HomeGame game, SceneCodes screen) => TapUntil(game, screen, "OK", "閉じる", "つぎへ");

    /// <summary>Taps the foremost of the buttons that is there, again and again.</summary>
    static void TapUntil(HomeGame game, SceneCodes screen, params string[] buttons)
    {
        game.Until(
            () =>
            {
                if (game.Scenes?.ActiveSceneCode == $"{screen}")
                    return true;
                if (
                    game.Scenes is { IsLoading: false }
                    && game.Labels().LastOrDefault(label => buttons.Contains(label.Text) && game.IsFree(label.Object)) is { } button
                )
                    game.Tap(button.Object);
                game.Run(.4);
                return false;
            },
            $"{screen}",
            120
        );
        game.Until(() => game.Scenes is { IsLoading: false });
    }
}
