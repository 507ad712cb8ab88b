using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The poster of the chosen gacha, and the one of its featured heroes who is shown now.</summary>
public sealed class GachaIntroductionPresenter : BasePresenter
{
    [Inject]
    readonly GachaSceneModel _model;

    readonly GachaIntroductionView _view = new();

    public GachaIntroductionPresenter() => _view.Object.Add(this);

    /// <summary>From now on the posters follow what the player chooses.</summary>
    public void LoadMovies()
    {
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

    void OnChangeCurrentPickupIndex(int index) =>
        _view.SetIntroduction(_model.PickUpGachaItemMasters.ElementAtOrDefault(index)?.RecommendAssetName ?? "");
}
