using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model.Shop;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>One tab for each shop.</summary>
public sealed class ShopListPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly ShopListView _view = new();

    public ShopListPresenter() => _view.Object.Add(this);

    protected override void OnStarted()
    {
        _view.ShopObservable.Subscribe(_sceneModel.SetTargetShopCodeAndMove).AddTo(this);
        _sceneModel.UpdateShopListCommand.Subscribe(OnChangeShopList).AddTo(this);
        if (_sceneModel.Initialized)
            OnChangeShopList(_sceneModel.Shops);
    }

    void OnChangeShopList(IReadOnlyList<ShopDTO> shops) => _view.SetShops(shops, _sceneModel.TargetShopCode);
}
