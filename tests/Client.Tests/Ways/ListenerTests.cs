using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Ways;

/// <summary>A subscription that outlives its screen keeps all of it in memory, and each visit adds another answer to the same event.</summary>
public sealed class ListenerTests : IDisposable
{
    readonly HomeGame _game;

    public ListenerTests(ServerFixture server)
    {
        (ObservableTracker.EnableTracking, ObservableTracker.EnableStackTrace) = (true, true);
        _game = HomeGame.OfVeteran(server);
        _game.KnowAll(server);
    }

    public void Dispose()
    {
        _game.Dispose();
        (ObservableTracker.EnableTracking, ObservableTracker.EnableStackTrace) = (false, false);
    }

    [Fact]
    public void What_is_closed_listens_no_more()
    {
        LookAround();
        var usual = Listeners();
        LookAround();
        var more = Listeners();
        usual.ForEach(place => more.Remove(place));
        Assert.True(more.Count == 0, string.Join("\n", more.Distinct()));
    }

    void LookAround()
    {
        _game.LookAround();
        _game.Visit("home");
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        _game.UntilSeen("そうだん小屋");
        _game.Rest();
        _game.Visit("home");
    }

    /// <summary>Where each living subscription was made.</summary>
    static List<string> Listeners()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var places = new List<string>();
        ObservableTracker.ForEachActiveTask(state =>
            places.Add(state.StackTrace.Split('\n').FirstOrDefault(static line => line.Contains(" Tarvo."), state.FormattedType).Trim())
        );
        return places;
    }
}
