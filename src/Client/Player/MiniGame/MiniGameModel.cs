using Tarvo.Core;
using Tarvo.Model.Master;
using AssetLoad = System.Threading.Tasks.Task<Tarvo.Core.AddressableLoader.IDisposableAsset<object>?>;

namespace Tarvo.Model;

/// <summary>The mini game of the season, and the run that is being played.</summary>
public sealed class MiniGameModel : BaseModel
{
    [Inject]
    readonly MiniGameMasterModel _miniGameMasterModel;

    IReadOnlyList<AssetLoad>? _assets;

    public MiniGameDTO? MiniGameDto { get; private set; }

    /// <summary>Null after a start that the server refused.</summary>
    public MiniGameStartDTO? MiniGameStartDto { get; private set; }
    public uint StartRandomSeed => MiniGameStartDto?.StartRandomSeed ?? 0;
    public long BestScore => MiniGameDto?.BestScore ?? 0;

    public void UpdateMiniGame(MiniGameDTO? miniGame) => MiniGameDto = miniGame;

    /// <summary>The run's next draw. The server can draw the same, which is how it checks the score.</summary>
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

    /// <param name="gameHistories">What the player did, enciphered.</param>
    /// <returns>Nothing when the server refused the result, or no run was started.</returns>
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

        // The next run may begin without the record being loaded again.
        if (result is not null)
            MiniGameDto?.BestScore = result.BestScore;
        return result;
    }

    /// <summary>Holds all that the game shows until <see cref="UnloadMiniGameAssets"/>. After a failure nothing is held.</summary>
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

    /// <summary>A load that is still running is let go as soon as it ends.</summary>
    static async Task Release(AssetLoad load)
    {
        await ((Task)load).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (load.IsCompletedSuccessfully)
            load.Result?.Dispose();
    }
}
