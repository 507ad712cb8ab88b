/*
 * Runs one recycled shop tab, from filling it with a shop to reporting a tap. The list hands over
 * its scroll through Initialize when it sets the tab up, and UpdateItem then brings the shops.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The tab of one shop.</summary>
public sealed class ShopListItemPresenter : BasePresenter, IScrollItem
{
    readonly ItemIconPresenter _iconPresenter = new();
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Shop_ItemTab);
    readonly ShopListItemView _view;
    readonly Signal<string> _buttonCommand = new();
    ShopDTO? _shop;

    public ShopListItemPresenter()
    {
        _view = new(_iconPresenter, _badgePresenter);
        _view.Object.Add(this);
        // Subscribed once for the life of the tab; the shop is read only when tapped, so reuse
        // needs no new subscription.
        _view.ClickObservable.Subscribe(_ =>
        {
            _view.OnClickItem();
            _buttonCommand.Send(_shop!.Code);
        });
    }

    /// <summary>Sends the code of the tapped shop.</summary>
    public Observable<string> ButtonCommand => _buttonCommand;

    public void Initialize(InfiniteScroll infiniteScroll) => _view.SetInfiniteScroll(infiniteScroll);

    public void UpdateItem(object itemData, int index)
    {
        var shop = (ShopDTO)itemData;
        if (shop != _shop)
        {
            _badgePresenter.Initialize(shop.Code);
            _iconPresenter.Initialize(shop.ShopMaster.AssetName, 0, false);
        }
        // Runs even for the same shop, since its selection and remaining time may have changed.
        _view.UpdateItem(_shop = shop, index);
    }
}
