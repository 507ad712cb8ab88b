using Tarvo.Client.Tests.Home;

namespace Tarvo.Client.Tests.Ways;

/// <summary>
/// Goes from some of the screens to all that they lead to, and back. Each must look as it does to a player who comes from home.
/// </summary>
public abstract class WayTests(ServerFixture server, Range from)
{
    /// <summary>The menu leads to these from everywhere.</summary>
    static readonly string[] _menu = ["units", "perks", "seals", "album", "gacha", "journey", "bag", "tips", "shop", "fair", "hub"];

    /// <summary>These lead everywhere, by missions, lists of places or the hub.</summary>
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
        // Visit everything twice, since a first visit may show things that a second doesn't.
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
