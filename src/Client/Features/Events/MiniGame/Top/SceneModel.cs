/*
 * Gives the top screen's presenters the season, its ranking codes and the start of a run, with
 * MiniGameModel doing the work. GetMiniGame comes first: the codes and asset paths are read from
 * the data it loads and are empty without it. LoadMiniGameAssets then fetches the seals' pictures,
 * and OnSceneExit unloads them.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Model.MiniGameTop;

/// <summary>The season that the top screen has loaded. The play screen uses the same one.</summary>
public sealed class SceneModel : BaseModel
{
    [Inject]
    readonly MiniGameModel _miniGameModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    public MiniGameModel MiniGameModel => _miniGameModel;

    /// <summary>Null when the last load failed.</summary>
    public MiniGameMaster? MiniGameMaster { get; private set; }
    public string MiniGameDailyRankingCode => _miniGameModel.MiniGameDto?.DailyContentRankingMasterCode ?? "";
    public string MiniGameTotalRankingCode => _miniGameModel.MiniGameDto?.TotalContentRankingMasterCode ?? "";

    public async Task<bool> GetMiniGame()
    {
        var isLoaded = await _miniGameModel.GetMiniGame();
        // A successful load can still leave this null if the data has no master, so callers check
        // it as well as the result.
        MiniGameMaster = isLoaded ? _miniGameModel.MiniGameDto?.Master : null;
        return isLoaded;
    }

    public Task<bool> StartMiniGame() => _miniGameModel.StartMiniGame(cancelAutoHideLoadingFlag: true);

    /// <summary>
    /// Seals can share a background or a face, so repeated paths are dropped.
    /// </summary>
    public IReadOnlyList<string> AssetPaths() =>
        [.. _sealMasterModel.GetSealMasters(_miniGameModel.MiniGameDto?.SealCodes ?? []).SelectMany(PathsOf).Distinct()];

    public Task LoadMiniGameAssets() => _miniGameModel.LoadMiniGameAssets(AssetPaths());

    /// <summary>Keeps the seals' pictures loaded between the game's two screens, but no longer.</summary>
    public Task OnSceneExit(string sceneCode, SceneCodes next)
    {
        if (next is not (SceneCodes.MiniGameTop or SceneCodes.MiniGame))
            _miniGameModel.UnloadMiniGameAssets();
        return Task.CompletedTask;
    }

    /// <summary>
    /// A head with a background and a known unit gives three paths, a plain seal without a
    /// background just one. The check for an empty name avoids asking for a bare ".prefab".
    /// </summary>
    IEnumerable<string> PathsOf(SealMaster seal)
    {
        yield return seal.FrontName + ".png";
        if (seal.FrontBGName.Length > 0)
            yield return seal.FrontBGName + ".prefab";
        if (seal.IsHead && _unitMasterModel.GetUnitMaster(seal.UnitCode) is { } unit)
            yield return unit.FaceName + ".png";
    }
}
