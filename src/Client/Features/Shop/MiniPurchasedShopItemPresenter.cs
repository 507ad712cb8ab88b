/*
 * Connects the icon and the texts of one purchased item: it creates the icon, hands it to the view
 * for layout, and passes the item to both in SetContent.
 */
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>One item of a purchase.</summary>
public sealed class MiniPurchasedShopItemPresenter : BasePresenter
{
    readonly GoodsIcon _icon = new(MiniPurchasedShopItemView.IconSize, takesTaps: false);
    readonly MiniPurchasedShopItemView _view;

    public MiniPurchasedShopItemPresenter()
    {
        _view = new(_icon);
        _view.Object.Add(this);
    }

    public void SetContent(MiniPurchasedShopItemView.PurchasedItemData data)
    {
        _icon.Show(data.Item);
        _view.SetContent(data);
    }
}
