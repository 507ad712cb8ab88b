using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows the poster of the selected gacha, and one of its featured units.</summary>
public sealed class GachaIntroductionPresenter : BasePresenter
{
    const string MoviePrefix = "gacha_mov";

    [Inject]
    readonly GachaSceneModel _model;

    readonly GachaIntroductionView _view = new();

    public GachaIntroductionPresenter() => _view.Object.Add(this);

    /// <summary>Loads the units' films. From then on, even if that has failed, the poster follows the player's selection.</summary>
    public async Task LoadMovies()
    {
        try
        {
            await _view.Initialize(_model.RecommendAssetNames.Where(static name => name.StartsWith(MoviePrefix, StringComparison.Ordinal)));
        }
        catch (Exception error) when (!IsGone)
        {
            Log.Exception(error);
        }
        _model.OnChangeCurrentPickupIndex.Subscribe(OnChangeCurrentPickupIndex).AddTo(this);
        _model.OnChangeCurrentGachaMaster.Subscribe(OnChangeCurrentGachaMaster).AddTo(this);
    }

    void OnChangeCurrentGachaMaster(GachaMaster? gachaMaster)
    {
        if (gachaMaster is null)
            return;
        _view.SetSubAsset(gachaMaster.SubAssetName);
        _model.ResetCurrentPickupIndex();
    }

    void OnChangeCurrentPickupIndex(int index)
    {
        var name = _model.PickUpGachaItemMasters.ElementAtOrDefault(index)?.RecommendAssetName is { Length: > 0 } known ? known : null;
        if (name is not null)
            _view.SetIntroduction(name);
        _view.SetVisibleIntroduction(name);
    }
}
