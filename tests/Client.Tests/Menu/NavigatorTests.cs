/*
 * Taps the guide on the element quest list until she has spoken every comment that the masters
 * hold for that screen. The expected lines are found by way of the scene's first navigator master,
 * and what she says is read from her balloon.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Kit;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Client.Tests.Menu;

public sealed class NavigatorTests(ServerFixture server)
{
    [Fact]
    public void The_guide_says_something_new_when_tapped_and_by_herself()
    {
        using var game = new HomeGame(server);
        game.Scenes.LoadScene(SceneCodes.ElementQuestList).Forget();
        game.Until(() => game.Scenes?.ActiveSceneCode == nameof(SceneCodes.ElementQuestList), "the list");
        game.Settle();
        // Dialogs over the list would take the taps meant for the guide, so they are closed first.
        foreach (var tip in game.Dialogs.AllDisplayDialogs)
            game.Wait(game.Dialogs.HideAsync(tip));
        var guide = game.Find<NavigatorView>();
        var masters = game.Get<NavigatorMasterModel>();
        var code = masters.GetSceneNavigatorMasters(NavigatorEnum.FUNCTION_KIND.ELEMENT_QUEST_LIST)![0].Code;
        var lines = masters.GetNavigatorCommentMasters(code)!.Select(line => line.Comment).ToArray();
        string Said() => guide.Object.GetInChildren<Balloon>()!.Text;
        Assert.Contains(Said(), lines);
        game.Run(1);
        var heard = new HashSet<string> { Said() };
        // Repeated lines count once in the set. The limit of 30 taps makes a missing line end in a
        // failed comparison instead of an endless loop.
        for (var i = 0; i < 30 && heard.Count < lines.Length; i++)
        {
            game.Tap(guide.Object);
            heard.Add(Said());
        }
        // Both sides are sorted because the order of speaking doesn't matter.
        Assert.Equal(lines.Order(), heard.Order());
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }
}
