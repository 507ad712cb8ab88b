using Tarvo.Client.Tests.Home;

namespace Tarvo.Client.Tests.Ways;

/// <summary>From some of the screens to all that they lead to, and back: each is as it is for a player who comes from home.</summary>
public abstract class WayTests(ServerFixture server, Range from)
{
    /// <summary>The menu leads there from everywhere.</summary>
    static readonly string[] _menu = ["units", "perks", "seals", "album", "gacha", "journey", "bag", "tips", "shop", "fair", "hub"];

    /// <summary>Missions, lists of places and the hub lead everywhere.</summary>
    static readonly string[] _crossings = ["units", "seals", "album", "bag", "pass", "hub"];

    static readonly Dictionary<string, string[]> _buttons = new()
    {
        ["chapters"] = ["map"],
        ["map"] = ["party"],
        ["works"] = ["party"],
        ["towers"] = ["tower"],
        ["tower"] = ["party"],
        ["bosses"] = ["party"],
        ["damage"] = ["stars", "party"],
        ["fair"] = ["stars", "pass", "damage", "party"],
        ["all out"] = ["party"],
    };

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
            var ways = _crossings.Contains(here) ? names : _menu.Concat(_buttons.GetValueOrDefault(here, []));
            foreach (var there in ways.Where(name => name != here))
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
        Visits.AssertNone(found);
    }
}
