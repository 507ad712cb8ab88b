using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>The background and music of a staged battle.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly BGView _view = new();
    readonly string _bgmName;
    readonly string _bgAssetName;

    public BGPresenter(string bgmName, string bgAssetName)
    {
        (_bgmName, _bgAssetName) = (bgmName, bgAssetName);
        _view.Object.Add(this);
    }

    public async Task Initialize()
    {
        // The screen starts its own music first.
        await Wait.NextFrame(Gone);
        _bgmPlayer.Play(_bgmName, 1, fadeWithSpecifiedEmptyBgm: true);
        await _view.LoadBG(_bgAssetName);
    }
}
