using Tarvo.Client.Tests.Home;
using Tarvo.Players;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Ways;

/// <summary>Finds outdated data that a game still shows.</summary>
static class Comparison
{
    /// <summary>
    /// A veteran who has seen every screen does something, and visits them all again. A newly started game then visits them from the same
    /// moment on. Both must see the same.
    /// </summary>
    /// <param name="deed">Starts at home.</param>
    public static void AssertNothingIsStale(ServerFixture server, Action<HomeGame> deed, Action<PlayerState>? given = null)
    {
        var device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;
        Moment? then = null;
        try
        {
            Dictionary<string, List<string>> played;
            using (var game = new HomeGame(server, folder: device, given: player =>
                {
                    player.MakeVeteran(server.World);
                    given?.Invoke(player);
                }))
            {
                game.KnowAll(server);
                game.LookAround();
                deed(game);
                game.Rest();
                game.Visit("home");
                then = new(server, game.PlayerID, device);
                played = game.LookAround();
            }
            then.Restore();
            using (var game = new HomeGame(server, folder: then.Device))
            {
                var fresh = game.LookAround();
                Visits.AssertNone([.. fresh.SelectMany(place => Visits.Differences(place.Key, place.Value, played[place.Key]))]);
            }
        }
        finally
        {
            then?.Dispose();
            Directory.Delete(device, recursive: true);
        }
    }
}
