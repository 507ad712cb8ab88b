/*
 * Looks up the music for the current scene code whenever that code changes, and hands the track to
 * _bgmPlayer. A row can name a track, ask for the default with an empty name, or leave the music
 * alone.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>Plays each screen's music. Starts when first injected.</summary>
public sealed class BGMManager : ISharedSetUp
{
    const string KeepsPlaying = "-";

    [Inject]
    readonly BGMMasterModel _bgmMasterModel;

    [Inject]
    readonly SceneSetting _sceneSetting;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    public void OnFilled() => Watch.Value(() => _sceneSetting.CurrentSceneCode).Subscribe(code => OnChangedScene(code.ToString()));

    public void OnChangedScene(string sceneCode)
    {
        Log.Info($"BGMManager OnChangedScene: {sceneCode}");
        var master = _bgmMasterModel.GetMaster(sceneCode);
        if (master?.AssetName == "")
            master = _bgmMasterModel.GetDefault();
        // A scene without a row also keeps the old track. An empty default gets past this and
        // fades to silence.
        if (master is null or { AssetName: KeepsPlaying })
            return;
        Log.Info($"--- BGMManager AssetName: {master.AssetName}");
        _bgmPlayer.Play(master.AssetName, fadeWithSpecifiedEmptyBgm: true);
    }
}
