using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class StateTests
{
    [Fact]
    public async Task CallsOfOnePlayerAtOnceDontGetInEachOthersWay()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        // An odd number of flips; a lost one would leave the unit as it was.
        var flips = await Task.WhenAll(Enumerable.Range(0, 41).Select(_ => player.Post("units/update_favorite", new { unit_id = 1 })));

        Assert.All(flips, flip => Assert.Equal(AppStatus.Success, flip.Status));
        await server.Restart();
        player.Address = server.Address;
        Assert.True((await player.Ok("GET", "units")).Find("user_data.units", "id", 1).GetProperty("is_favorite").GetBoolean());
    }

    [Fact]
    public async Task AFailureLeavesThePlayerAsTheFileSays()
    {
        await using var server = await TestServer.Start();
        await server.Player();
        var players = server.Get<PlayerStore>();
        var file = File.ReadAllBytes(Path.Combine(server.StateFolder, "players", "1.json"));

        await Assert.ThrowsAsync<InvalidOperationException>(() => players.Change(1, state =>
            {
                state.Get<ItemsSection>().FreeGems += 100;
                state.Get<UnitsSection>().Units.Clear();
                throw new InvalidOperationException("in the middle of a change");
            }));

        await players.Change(1, state => Assert.NotEmpty(state.Get<UnitsSection>().Units));
        Assert.Equal(file, File.ReadAllBytes(Path.Combine(server.StateFolder, "players", "1.json")));

        // What a kill leaves of a file half written is no player.
        File.WriteAllText(Path.Combine(server.StateFolder, "players", "1.json.new"), "{\"pla");
        await server.Restart();
        Assert.NotEmpty(server.Get<PlayerStore>().Find(1)!.Peek<UnitsSection>().Units);
    }

    [Fact]
    public async Task ABodyThatIsTooLongIsRefused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        var reply = await player.Post(
            "users/sns_linkage",
            new
            {
                sns_kind = 1,
                linked = true,
                more = new string('x', 1 << 20),
            }
        );

        Assert.Equal(AppStatus.Dialog, reply.Status);
    }

    [Fact]
    public async Task ASecondDeviceJoinsTheAccountOnce()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var other = server.Device();
        var ticket = server.Get<Tickets>().Issue(1, Tickets.Use.Account);
        var request = new
        {
            federation_token = ticket,
            new_uuid = other.Uuid,
            os_type = 2,
        };

        Assert.Equal(other.Uuid, (await other.Ok("POST", "users/federation", request))["uuid"].GetString());
        Assert.Equal(AppStatus.Dialog, (await server.Device().Post("users/federation", request)).Status);
        Assert.Equal(1, (await other.Login())["user_data.player.id"].GetInt64());
        Assert.DoesNotContain(other.Uuid, File.ReadAllText(Path.Combine(server.StateFolder, "players", "1.json")));
    }
}
