using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Ways;

/// <summary>
/// A subscription that outlives its screen keeps the whole screen in memory, and each visit adds another handler for the same event.
/// </summary>
public sealed class ListenerTests(ServerFixture server) : IDisposable
{
    public void Dispose() => (ObservableTracker.EnableTracking, ObservableTracker.EnableStackTrace) = (false, false);

    [Fact]
    public void Closed_screens_no_longer_listen()
    {
        ObservableTracker.EnableTracking = true;
        using var game = HomeGame.OfVeteran(server);
        game.KnowAll(server);
        if (LeftBehind(game).Count == 0)
            return;
        // Recording where each was created takes three times as long, so do it only now.
        ObservableTracker.EnableStackTrace = true;
        var places = LeftBehind(game);
        Assert.True(places.Count == 0, string.Join("\n", places.Distinct()));
    }

    /// <summary>The subscriptions that are there after a second look around, but weren't after the first.</summary>
    static List<string> LeftBehind(HomeGame game)
    {
        LookAround(game);
        var usual = Listeners();
        LookAround(game);
        var more = Listeners();
        usual.ForEach(one => more.Remove(one));
        return more;
    }

    static void LookAround(HomeGame game)
    {
        game.LookAround();
        game.Visit("home");
        game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        game.UntilSeen("そうだん小屋");
        game.Rest();
        game.Visit("home");
    }

    /// <summary>Where each live subscription was created, or its type.</summary>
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
