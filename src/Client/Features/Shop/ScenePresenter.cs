using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The item shop's screen.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SceneModel _sceneModel;

    public ScenePresenter() =>
        Ui.Layer("Shop", new ShopKeeperView(), new CurrencyHeaderPresenter(), new ShopItemListPresenter(), new ShopListPresenter())
            .Add(this);

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _sceneModel.Initialize().Forget();
    }
}
