/*
 * Checks two duties of MiniGameModel: signing the result of a game, and holding its assets. The
 * first test plays one round against canned answers and recomputes the signature from the text
 * that was sent. The second swaps the asset loader for Shelf, whose Held shows what hasn't been
 * released, and tries failed, repeated and interrupted loading.
 */
using Tarvo.Core;
using Tarvo.Data;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class MiniGameTests : ProgressTest
{
    [Fact]
    public void A_result_is_signed_and_nothing_else_is()
    {
        Server.Answers["mini_game_threes/start"] = """{ "id": 5, "random_seed": 1 }""";
        Server.Answers["mini_game_threes/complete"] = """{ "score": 100, "best_score": 100 }""";
        Server.Answers["quests"] = """{"user_data":{}}""";
        var game = Get<MiniGameModel>();
        // Without a started game there is nothing to complete: the result is null and no request
        // goes out.
        Assert.Null(Call(game.CompleteMiniGame(1, 1, "")));
        Assert.Empty(Server.Requests);

        Assert.True(Call(game.StartMiniGame(false)));
        Assert.Equal([270369u, 67634689u], [game.RandomValue(), game.RandomValue()]);
        Assert.Equal(1u, game.StartRandomSeed);
        // Not waited for yet, so that the request for quests runs at the same time and shows that
        // the signature doesn't spread to it.
        var complete = game.CompleteMiniGame(100, 60, "あ/=");
        var meanwhile = Get<QuestModel>().GetQuests();
        Assert.Equal(100, Call(complete)!.Score);
        Call(meanwhile);

        var signed = Assert.Single(Server.Requests, request => request.Headers.ContainsKey("X-Requested-With"));
        // random_seed is the value drawn last, not the seed 1 of the start. "あ" is sent as an
        // escape, and the signature covers the text in just this form.
        Assert.Equal("""{"id":5,"score":100,"random_seed":67634689,"timer":60,"game_histories":"\u3042/="}""", signed.Text);
        var texts = SharedSettings.Load().MiniGame;
        Assert.Equal(
            CryptoLib.Sha256($"{signed.Text}1/{texts.SignatureTextA}@7@{texts.SignatureTextB}"),
            signed.Headers["X-Requested-With"]
        );
    }

    /// <summary>Holds assets by address. "broken" can't be loaded, and "slow" only when the test says so.</summary>
    sealed class Shelf : StandInLoader
    {
        public TaskCompletionSource Slow { get; } = new();

        public override async Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(
            string address,
            CancellationToken cancellationToken
        )
            where T : class
        {
            if (address.StartsWith("broken"))
                throw new InvalidOperationException(address);
            if (address.StartsWith("slow"))
                await Slow.Task;
            return Hand<T>(address, null);
        }
    }

    [Fact]
    public void Either_all_assets_are_held_or_none()
    {
        var shelf = new Shelf();
        var game = Get<MiniGameModel>();
        AddressableLoader.I = shelf;

        // The failure doesn't reach the caller, and "a.png", which could be loaded, is given back.
        Call(game.LoadMiniGameAssets(["a.png", "broken.png"]));
        Assert.Empty(shelf.Held);

        Call(game.LoadMiniGameAssets(["a.png", "b.wav"]));
        // Loading the same list again must not hold its assets twice; the count stays 2.
        Call(game.LoadMiniGameAssets(["a.png", "b.wav"]));
        Assert.Equal(2, shelf.Held.Count);
        game.UnloadMiniGameAssets();
        game.UnloadMiniGameAssets();
        Assert.Empty(shelf.Held);

        // The player leaves before everything has loaded.
        var loading = game.LoadMiniGameAssets(["a.png", "slow.png"]);
        // Nothing can be released for "slow.png" yet. The load that ends later must notice this
        // call and give back what it got.
        game.UnloadMiniGameAssets();
        shelf.Slow.SetResult();
        Call(loading);
        Game.Step(2);
        Assert.Empty(shelf.Held);
    }
}
