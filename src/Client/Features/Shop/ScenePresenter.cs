using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The item shop's screen: the shops on the left, their goods in the middle, and the shopkeeper on the right.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly CurrencyHeaderPresenter _currencyHeaderPresenter = new(4);

    public ScenePresenter()
    {
        var buffListButton = new BuffListButtonPresenter();
        Ui.Layer(
                "Shop",
                new NavigatorPresenter(),
                _currencyHeaderPresenter.OnScreen(ShopItemListView.Left, 136, ShopItemListView.Width, 60, LayoutAlign.UpperCenter),
                new ShopItemListPresenter(_currencyHeaderPresenter),
                new ShopListPresenter(buffListButton),
                new ShopHelpPresenter().OnScreen(1608, 136, 280, 64, LayoutAlign.UpperRight),
                buffListButton.OnScreen(1608, 224, 280, 64, LayoutAlign.UpperRight)
            )
            .Add(this);
    }

    /// <summary>False for a screen whose shops have already been loaded.</summary>
    public bool AsksServer { get; init; } = true;

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        if (AsksServer)
            _sceneModel.Initialize().Forget();
    }

    protected override void OnStarted() => _currencyHeaderPresenter.Initialize(_sceneModel);
}
