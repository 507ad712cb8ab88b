/*
 * Runs twenty players against one server at the same time, each sending a mix of paid and free
 * calls, and then checks every balance. Play adds up what a player's successful calls cost, and
 * the test expects the gems given less that sum. As each player is checked alone, a charge to the
 * wrong one shows up too.
 */
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class CrowdTests
{
    const int Players = 20;
    const int Rounds = 12;
    const int Gems = 2000;

    static readonly int _gachaPrice = Prices.OfDraws(GachaContent.SealBag, 10);

    /// <summary>
    /// Many players make many calls at once, each of them several. Nothing is paid twice, lost or given to somebody else.
    /// </summary>
    [Fact]
    public async Task Everybody_pays_for_what_they_get()
    {
        await using var server = await TestServer.Start();
        var crowd = new List<TestPlayer>();
        for (var id = 1; id <= Players; id++)
        {
            crowd.Add(await server.Player());
            // The store is addressed by number, so this counts on the players being numbered from
            // 1 in the order they are made.
            await server.Get<PlayerStore>().Change(id, state => state.Get<ItemsSection>().FreeGems = Gems);
        }

        var spent = await Task.WhenAll(crowd.Select(Play));

        // The balances are read after a restart, so they have to come from what the server kept.
        await server.Restart();
        foreach (var (player, cost) in crowd.Zip(spent))
        {
            player.Address = server.Address;
            Assert.Equal(Gems - cost, (await player.Login())["user_data.gem.free"].GetInt32());
        }
    }

    /// <returns>The cost of the successful calls.</returns>
    static async Task<int> Play(TestPlayer player)
    {
        (int Price, string Path, object? Parameters)[] calls =
        [
            (_gachaPrice, "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(GachaContent.SealBag, 10) }),
            (150, "shops/buy_stamina", new { count = 3 }),
            (25, "journeys/reset", null),
            (60, "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 1 }),
            (0, "units/update_favorite", new { unit_id = 1 }),
        ];
        var spent = 0;
        for (var round = 0; round < Rounds; round++)
            foreach (
                var (price, status) in await Task.WhenAll(
                    calls.Select(async call => (call.Price, (await player.Post(call.Path, call.Parameters)).Status))
                )
            )
            {
                // Refusals are expected: even without the draws, twelve rounds would cost 12 × 235
                // = 2,820 gems, more than the 2,000 given.
                Assert.True(status is AppStatus.Success or AppStatus.Dialog, status.ToString());
                spent += status == AppStatus.Success ? price : 0;
            }

        return spent;
    }
}
