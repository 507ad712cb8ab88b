/*
 * Looks ahead to the turns of the next four weeks and compares the world that the Almanac gives a
 * day before each turn with the one it gives at the turn. Periods that run across the turn must be
 * the same in both, and nothing limited may end and begin again at that moment. Another test walks
 * through the constructors of the services by reflection, to make sure that they don't hold on to
 * a world that a new week replaces.
 */
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Server.Tests;

/// <summary>Rules for content and services, so that a new week can begin on a running server.</summary>
public sealed class AlmanacTests
{
    [Fact]
    public async Task A_new_week_cuts_no_period_short_and_paints_nothing()
    {
        await using var server = await TestServer.Start();
        var (almanac, pictures) = (server.Get<Almanac>(), server.Get<AssetLibrary>().Hash);
        for (var week = 1; week <= 4; week++)
        {
            // The first moment of a coming week: with week = 1, the start of the week after the
            // current one.
            var turn = server.Clock.Now.GameWeek().AddDays(7 * week).Begin();

            // Each entry holds table, code, begin and end, so a row that disappears at the turn
            // shows up as a difference, and so does one whose end moves.
            Assert.Equal(PeriodsAcross(turn, almanac.At(turn.AddDays(-1))), PeriodsAcross(turn, almanac.At(turn)));
            var library = new AssetLibrary(server.Get<IEnumerable<IArtwork>>(), almanac.At(turn), server.Get<GameServerOptions>());
            Assert.Equal(pictures, library.Hash);
        }
    }

    /// <summary>Players who hurry because a gacha or a campaign ends would feel cheated if it began again at that very moment.</summary>
    [Fact]
    public async Task Content_that_is_announced_to_end_stays_away_for_a_while()
    {
        await using var server = await TestServer.Start();
        var almanac = server.Get<Almanac>();
        for (var week = 1; week <= 4; week++)
        {
            var turn = server.Clock.Now.GameWeek().AddDays(7 * week).Begin();
            // Begin and end are compared as text, so a row is found only if its text is exactly
            // what Text() writes for the turn.
            var ended = Limited(almanac.At(turn.AddDays(-1))).Where(row => row.End == turn.Text()).Select(row => row.Code);
            var begun = Limited(almanac.At(turn)).Where(row => row.Begin == turn.Text()).Select(row => row.Code);
            Assert.Empty(ended.Intersect(begun));
        }

        static IEnumerable<(string Code, string Begin, string End)> Limited(GameWorld world) =>
            [
                .. world.Rows<GachaMaster>().Select(row => (row.Code, row.BeginningAtText, row.EndAtText)),
                .. world.Rows<CampaignMaster>().Select(row => (row.Code, row.BeginningAtText, row.EndAtText)),
            ];
    }

    [Fact]
    public void No_service_keeps_the_world_that_it_started_with()
    {
        Type[] kinds = [typeof(Calls.IApi), typeof(Calls.IEndpoints), typeof(Battle.IContest)];
        var services = typeof(GameWorld).Assembly.GetTypes().Where(type => type.IsClass && kinds.Any(type.IsAssignableTo)).ToList();
        // The list grows while the loop runs, so the needs of needs are visited too. Except leaves
        // out what is already listed, which ends the loop even when types need each other. ToList
        // has to finish the query before AddRange changes the list that it reads.
        for (var i = 0; i < services.Count; i++)
            services.AddRange(Needs(services[i]).Where(type => type.Assembly == typeof(GameWorld).Assembly).Except(services).ToList());

        // AssetLibrary is the one exception. A service that asks for a GameWorld in its
        // constructor would keep the old one after the turn.
        Assert.Equal([typeof(AssetLibrary)], services.Where(service => Needs(service).Contains(typeof(GameWorld))));

        static IEnumerable<Type> Needs(Type service) =>
            service.GetConstructors().SelectMany(constructor => constructor.GetParameters()).Select(parameter => parameter.ParameterType);
    }

    /// <summary>The rows whose period contains this moment.</summary>
    static List<string> PeriodsAcross(DateTimeOffset turn, GameWorld world) =>
        [
            .. from table in world.Tables.OrderBy(table => table.Name)
            from row in table.Rows.Cast<object>()
            let begin = Text(row, "BeginningAt") ?? Text(row, "BeginningAtText") ?? ""
            where begin.Length > 0 && GameTime.Read(begin) < turn
            let end = Text(row, "EndAt") ?? Text(row, "EndAtText") ?? ""
            where turn.IsWithin(begin, end)
            select $"{table.Name} {Text(row, "Code")} {begin} {end}",
        ];

    /// <summary>
    /// Gives null if the row has no such property or it holds no string. PeriodsAcross uses this to
    /// try both spellings of a column and to pass over tables without periods.
    /// </summary>
    static string? Text(object row, string property) => row.GetType().GetProperty(property)?.GetValue(row) as string;
}
