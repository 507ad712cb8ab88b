using Tarvo.Core;
using Tarvo.Model.Master;
using AssetLoad = System.Threading.Tasks.Task<Tarvo.Core.AddressableLoader.IDisposableAsset<object>?>;

namespace Tarvo.Model;

/// <summary>The seasonal mini game, and the current run.</summary>
public sealed class MiniGameModel : BaseModel
{
    [Inject]
    readonly MiniGameMasterModel _miniGameMasterModel;

    IReadOnlyList<AssetLoad>? _assets;

    public MiniGameDTO? MiniGameDto { get; private set; }

    /// <summary>Null if the server refused the last start.</summary>
    public MiniGameStartDTO? MiniGameStartDto { get; private set; }
    public uint StartRandomSeed => MiniGameStartDto?.StartRandomSeed ?? 0;
    public long BestScore => MiniGameDto?.BestScore ?? 0;

    public void UpdateMiniGame(MiniGameDTO? miniGame) => MiniGameDto = miniGame;

    /// <summary>The run's next random number. The server can generate the same ones to check the score.</summary>
    public uint RandomValue() => MiniGameStartDto?.RandomValue() ?? 0;

    public async Task<bool> GetMiniGame()
    {
        if (await new MiniGameProxy(this).GetMiniGame() is not { } game)
            return false;
        game.SetMaster(_miniGameMasterModel.GetMaster(game.MasterCode));
        MiniGameDto = game;
        return true;
    }

    public async Task<bool> StartMiniGame(bool cancelAutoHideLoadingFlag)
    {
        MiniGameStartDto = await new MiniGameProxy(this).StartMiniGame(cancelAutoHideLoadingFlag);
        return MiniGameStartDto is not null;
    }

    /// <param name="gameHistories">The player's actions, encrypted.</param>
    /// <returns>Null if the server refused the result, or no run was started.</returns>
    public async Task<MiniGameCompleteDTO?> CompleteMiniGame(long score, int timer, string gameHistories)
    {
        if (MiniGameStartDto is not { } run)
            return null;
        var result = await new MiniGameProxy(this).CompleteMiniGame(
            run.Id,
            score,
            run.RandomSeed,
            timer,
            gameHistories,
            run.StartRandomSeed
        );

        // Update the best score here, since the next run may begin without loading it again.
        if (result is not null)
            MiniGameDto?.BestScore = result.BestScore;
        return result;
    }

    /// <summary>Loads the game's assets, and keeps them until <see cref="UnloadMiniGameAssets"/>. After a failure, none are kept.</summary>
    public async Task LoadMiniGameAssets(IReadOnlyList<string> assetPaths)
    {
        if (_assets is not null)
            return;
        AssetLoad[] loads = [.. assetPaths.Select(path => AddressableLoader.LoadAny(path))];
        _assets = loads;
        try
        {
            await Task.WhenAll(loads);
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            if (_assets == loads)
                UnloadMiniGameAssets();
        }
    }

    public void UnloadMiniGameAssets()
    {
        foreach (var load in _assets ?? [])
            Release(load).Forget();
        _assets = null;
    }

    /// <summary>Releases an asset. One that is still being loaded is released once that has ended.</summary>
    static async Task Release(AssetLoad load)
    {
        await ((Task)load).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (load.IsCompletedSuccessfully)
            load.Result?.Dispose();
    }
}
