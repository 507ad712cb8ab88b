using Tarvo.Client.Tests.Home;

namespace Tarvo.Client.Tests.Ways;

/// <summary>From some of the screens to every other and back: each is as it is for a player who comes from home.</summary>
public abstract class WayTests(ServerFixture server, Range from)
{
    [Fact]
    public void Screens_are_the_same_from_everywhere_and_on_the_way_back()
    {
        using var game = HomeGame.OfVeteran(server);
        game.KnowAll(server);
        var names = Visits.Screens.Select(static screen => screen.Name).Where(static name => name != "home").ToArray();
        var usual = new Dictionary<string, List<string>>();
        // What is new at the first visit isn't at the second.
        foreach (var name in names.Concat(names))
        {
            game.Visit(name);
            usual[name] = game.Notes();
            game.Visit("home");
        }
        var found = new List<string>();
        foreach (var here in names[from])
        {
            game.Visit(here);
            foreach (var there in names.Where(name => name != here))
            {
                game.Visit(there);
                found.AddRange(Visits.Differences($"{here} > {there}", usual[there], game.Notes()));
                game.GoBack();
                var count = found.Count;
                found.AddRange(Visits.Differences($"{here} > {there} > back", usual[here], game.Notes()));
                if (found.Count == count)
                    continue;
                game.Visit("home");
                game.Visit(here);
            }
            game.Visit("home");
        }
        Assert.Empty(found);
    }
}
