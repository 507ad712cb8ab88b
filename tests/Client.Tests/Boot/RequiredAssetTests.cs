/*
 * Drives scene changes of a plain ClientGame while a hand-operated loader stands behind the static
 * AddressableLoader.I. A load announces itself in Running and waits there until the test completes
 * or fails its TaskCompletionSource. After success its address moves to Held, and disposing the
 * asset or ClearAll takes it out again. The tests therefore wait for an address in Running, decide
 * its fate, and let the game step on before they look at Held, the texts or the active scene.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Shared;
using Tarvo.Core;
using Tarvo.Model.Loading;

namespace Tarvo.Client.Tests.Boot;

/// <summary>The assets that a screen requires, from a loader that completes each load when the test says so.</summary>
public sealed class RequiredAssetTests : IDisposable
{
    sealed class Asset<T>(T value, Action gone) : AddressableLoader.IDisposableAsset<T>
        where T : class
    {
        public T Value => value;
        public int ReferenceCount => 1;

        public void Dispose() => gone();
    }

    sealed class SlowLoader : AddressableLoader.IAddressableLoader
    {
        public readonly Dictionary<string, TaskCompletionSource> Running = [];
        public readonly HashSet<string> Held = [];

        /// <summary>
        /// A failed load throws at the await, so its address stays in Running with a completed task
        /// and never reaches Held. Asking again for an address that is still running would replace
        /// its source, and the first caller would wait forever.
        /// </summary>
        public async Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
            where T : class
        {
            await (Running[address] = new()).Task;
            Running.Remove(address);
            Held.Add(address);
            return new Asset<T>(null!, () => Held.Remove(address));
        }

        public Task<List<string>> LoadLocationWithLabel(string label) => Task.FromResult<List<string>>([]);

        public List<string> LoadedAssetReferenceCount() => [];

        public Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken) => Task.FromResult(true);

        /// <summary>
        /// Held is a set, so the count is 1 or 0, however often an address was loaded.
        /// </summary>
        public int GetReferenceCount(string address) => Held.Contains(address) ? 1 : 0;

        public void ClearAll(string ignoreSceneName) => Held.Clear();
    }

    readonly ClientGame _game = new(SceneCodes.Home, isPlain: true);
    readonly SlowLoader _loader = new();

    public RequiredAssetTests() => AddressableLoader.I = _loader;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Behind_the_loading_screen_twenty_assets_load_at_once_and_a_failed_one_blocks_none()
    {
        // 23 entries but 22 different pictures, because picture_1.png is in the list twice.
        string[] paths = [.. Enumerable.Range(1, 22).Select(i => $"picture_{i}.png"), "picture_1.png"];
        _game.Scenes.LoadScene(SceneCodes.AssetTest, assetPaths: paths).Forget();
        _game.Until(() => _loader.Running.Count == 20);
        // Gives a 21st load time to start, so that the count below proves a limit and not just a
        // moment.
        _game.Run(0.2);
        Assert.Equal(20, _loader.Running.Count);
        _loader.Running["picture_1.png"].SetException(new IOException("broken"));
        _game.Until(() => _loader.Running.ContainsKey("picture_21.png"));
        _game.Run(0.1);
        // The failed load counts as progress: one of 22 is 4.5 %, which shows as 4%.
        Assert.True(_game.Sees("4%"));
        while (_game.Get<AssetLoaderModel>().NowLoading)
        {
            // The failed load is still in Running, and SetResult on its completed source would
            // throw, so completed ones are skipped.
            _loader.Running.Values.FirstOrDefault(t => !t.Task.IsCompleted)?.SetResult();
            _game.Step();
        }
        _game.Settle();
        Assert.Equal("AssetTest", _game.Scenes.ActiveSceneCode);
        // 22 different pictures less the failed one. The duplicate adds nothing.
        Assert.Equal(21, _loader.Held.Count);
        Assert.True(_game.Sees("通信エラー"));
    }

    [Fact]
    public void Inside_the_menus_assets_load_one_by_one_and_are_held_until_the_next_change()
    {
        var change = _game.Scenes.LoadScene(SceneCodes.Shop, assetPaths: ["a.png", "b.wav"]);
        _game.Until(() => _loader.Running.ContainsKey("a.png"));
        Assert.Equal(["a.png"], _loader.Running.Keys);
        _loader.Running["a.png"].SetResult();
        _game.Until(() => _loader.Running.ContainsKey("b.wav"));
        _loader.Running["b.wav"].SetResult();
        _game.Wait(change);
        Assert.Equal(["a.png", "b.wav"], _loader.Held);
        _game.Go(SceneCodes.Gacha);
        Assert.Empty(_loader.Held);
    }

    [Fact]
    public void After_a_failure_the_title_screen_opens_even_if_the_next_load_hangs()
    {
        _game.Scenes.LoadScene(SceneCodes.Shop, assetPaths: ["a.png", "b.png"]).Forget();
        _game.Until(() => _loader.Running.ContainsKey("a.png"));
        _loader.Running["a.png"].SetException(new IOException("broken"));
        _game.UntilSeen("通信エラー");
        _game.Run(0.5);
        _game.Tap("OK");
        _game.Until(() => _game.Stage.Scenes.Active.Name == "Title", "the title", realSeconds: 20);
        _game.Settle();

        // Assets that arrive now don't bring back the screen that the player has left.
        _loader.Running["b.png"].SetResult();
        // This lookup would throw if b.png had not started, so it also shows that the failure of
        // a.png didn't stop the queue.
        _game.Run(1);
        Assert.Equal("Title", _game.Scenes.ActiveSceneCode);
    }
}
