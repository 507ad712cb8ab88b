/*
 * Checks the calendar of fairs by building the world for 28 days in a row from the test server's
 * clock. For each day it works out the running fairs, contests, quest screen picks and loading
 * hints, and compares them with each other and with the picks of the day before. Two sets collect
 * what appeared, and the checks after the loop need them complete.
 */
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public sealed class FairDaysTests
{
    [Fact]
    public async Task Every_day_has_an_event_and_two_contests_and_every_fair_is_featured_at_times()
    {
        await using var server = await TestServer.Start();
        var (shown, featured) = (new HashSet<string>(), new HashSet<string>());
        var yesterday = new List<string>();
        foreach (var now in Enumerable.Range(0, 28).Select(day => server.Clock.Now.AddDays(day)))
        {
            var world = server.Get<Almanac>().At(now);
            var sections = world.Rows<EventSectionMaster>().Where(row => now.IsWithin(row.BeginningAt, row.EndAt)).ToList();
            // Filtering Fairs.All keeps its order, and the hints below are compared in that order
            // too.
            var fairs = Fairs.All.Where(fair => sections.Exists(row => row.IsChallenge && row.EventCode == fair.Code)).ToList();
            var regulars = world.Rows<RegularSectionMaster>().Count(row => row.Kind == 0 && now.IsWithin(row.BeginningAt, row.EndAt));
            shown.UnionWith(sections.Where(row => !row.IsChallenge).Select(row => row.EventCode));
            // The quest screen has room for three.
            var picks = world.Rows<QuestPickUpMaster>().Where(row => now.IsWithin(row.BeginningAtText, row.EndAtText));
            var today = picks.OrderBy(row => row.Order).Take(3).Select(row => row.KindCode).ToList();
            // A fair that leaves the screen before its end would seem to be over.
            Assert.Empty(fairs.Select(fair => fair.Code).Intersect(yesterday).Except(today));
            // The assignment also moves the day on, so it must follow the check against yesterday.
            featured.UnionWith(yesterday = today);

            Assert.Contains(fairs, fair => fair.Stages.Length > 0);
            // One fair without stages and one regular section of kind 0 are enough.
            Assert.True(fairs.Count(fair => fair.Stages.Length == 0) + regulars >= 2, $"{now}");

            // Loading screens advertise only the fairs that are on.
            var hints = world.Rows<TipsMaster>().Where(tip => tip.Kind == TipsEnum.TIPS_KIND.Event);
            Assert.Equal(
                fairs.Select(fair => fair.Code),
                hints.Where(tip => now.IsWithin(tip.BeginningAtText, tip.EndAtText)).Select(tip => tip.KindCode)
            );
        }

        // Fails for a fair that never ran, and also for a section whose code no fair has.
        Assert.Equal(Fairs.All.Select(fair => fair.Code).Order(), shown.Order());
        var hidden = Fairs.All.Where(fair => !featured.Contains(fair.Code)).Select(fair => fair.Name).ToList();
        Assert.True(
            hidden.Count == 0,
            $"Others fill the quest screen on all days of {string.Join(", ", hidden)}: give it other days, or a place before theirs."
        );
    }
}
