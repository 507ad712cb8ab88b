/*
 * Goes to three screens as a veteran to whom nothing has been explained yet, pages through the
 * tips that open, and checks that a second visit shows no dialog.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Players;

namespace Tarvo.Client.Tests.Home;

public sealed class FirstVisitTests(ServerFixture server)
{
    [Fact]
    public void Screens_explain_themselves_only_on_the_first_visit()
    {
        using var game = new HomeGame(server, given: player => player.MakeVeteran(server.World), isExplained: false);
        foreach (
            var (to, pages) in (ReadOnlySpan<(SceneCodes, int)>)[(SceneCodes.UnitList, 3), (SceneCodes.Tower, 1), (SceneCodes.Journey, 1)]
        )
        {
            game.Go(to);
            // Tips of several pages are recognised by their counter, such as "1 / 3", and a single
            // page by its close button.
            game.UntilSeen(pages > 1 ? $"1 / {pages}" : "閉じる");
            game.Run(.5);
            game.Save($"first-visit-{to}");
            // Three pages take two taps to turn.
            for (var page = 1; page < pages; page++)
                game.Tap(
                    game.Dialogs.AllDisplayDialogs[^1].GetAllInChildren<Mirel.Engine.Button>().Last(static button => button.Interactable)
                );
            game.Tap("閉じる");
            game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the screen itself");
            game.Go(SceneCodes.Home);
            game.Go(to);
            game.Run(1);
            Assert.False(game.Dialogs.IsShowAnyDialog());
        }
    }
}
