/*
 * Records what each open event shows when visited from home, then walks every ordered pair of
 * different events and compares. For each pair it checks the second event on arrival, again after
 * a detour to the shop, and then the first event after one more step back. Differences are
 * collected and asserted together at the end, so one run reports them all.
 */
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Ways;

/// <summary>Goes from each event that is open or can be visited on a day to every other, and back.</summary>
public sealed class EventWayTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(15)]
    public void Events_are_the_same_from_everywhere_and_on_the_way_back(int day)
    {
        using var server = ContestWays.OnDay(day);
        using var game = HomeGame.OfVeteran(server);
        game.KnowAll(server);
        var entrance = game.Get<EventEntranceModel>();
        var events = server.World.Rows<EventMaster>().Where(entrance.IsOpen).ToList();
        var usual = new Dictionary<string, List<string>>();
        // Goes through the events twice. The second notes overwrite the first, so what appears
        // only on a first visit isn't expected later.
        foreach (var one in events.Concat(events))
        {
            game.Visit(one);
            usual[one.Code] = game.Notes();
            game.Visit("home");
        }
        var found = new List<string>();
        foreach (var here in events)
        {
            game.Visit(here);
            foreach (var there in events.Where(one => one != here))
            {
                game.Visit(there);
                found.AddRange(Visits.Differences($"{here.Name} > {there.Name}", usual[there.Code], game.Notes()));
                game.Visit("shop");
                game.GoBack();
                found.AddRange(Visits.Differences($"{here.Name} > {there.Name} > shop > back", usual[there.Code], game.Notes()));
                // The first step back left the shop for the second event, and this one leaves that
                // event for the first.
                game.GoBack();
                found.AddRange(Visits.Differences($"{here.Name} > {there.Name} > back", usual[here.Code], game.Notes()));
            }
            game.Visit("home");
        }
        Visits.AssertNone(found);
    }
}
