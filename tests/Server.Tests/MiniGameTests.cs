using Tarvo.Data;
using Tarvo.Server.Api;

namespace Tarvo.Server.Tests;

public class MiniGameTests
{
    [Fact]
    public async Task AResultCountsOnceAndOnlyWithItsSignature()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var game = await player.Ok("GET", "mini_game_threes/");
        Assert.Equal(0, game["rank"].GetInt32());
        var run = await player.Ok("POST", "mini_game_threes/start");
        var (id, seed) = (run["id"].GetInt32(), run["random_seed"].GetUInt32());
        var (body, better) = (Result(id, 60_000), Result(id, 9_000_000));
        var signature = server.Get<SharedSettings>().MiniGame.Signature(body, seed, 1);

        foreach (var (text, sign) in new[] { (better, signature), (body, ""), (body, signature[..^1] + "x") })
            Assert.Equal(AppStatus.MiniGameMismatch, (await player.SendText("POST", "mini_game_threes/complete", text, sign)).Status);
        var counted = await player.SendText("POST", "mini_game_threes/complete", body, signature);
        Assert.Equal(AppStatus.Success, counted.Status);
        Assert.Equal(AppStatus.MiniGameMismatch, (await player.SendText("POST", "mini_game_threes/complete", body, signature)).Status);

        await server.Survives(player, "mini_game_threes/", "mini_game_threes/ranking_result");
        game = await player.Ok("GET", "mini_game_threes/");
        Assert.Equal(60_000, game["best_score"].GetInt64());
        Assert.True(game["rank"].GetInt32() > 1);
        Assert.Equal("20310514", (await player.Ok("GET", "mini_game_threes/ranking_result"))["daily.0.date"].GetString());

        server.Clock.Now = server.Clock.Now.AddDays(4);
        await player.Login();
        await server.Refuses(player, "mini_game_threes/start");
    }

    static string Result(int id, long score) => $$"""{"id":{{id}},"score":{{score}},"random_seed":5,"timer":60,"game_histories":"x"}""";
}
