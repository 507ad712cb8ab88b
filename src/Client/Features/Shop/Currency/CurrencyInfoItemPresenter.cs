/*
 * Fills one currency view with an amount and chooses its icon: gems get an asset name built from
 * the number of their kind, other items use their own. The icon is initialized again only when
 * that name changes.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One currency of a <see cref="CurrencyHeaderPresenter"/>.</summary>
public sealed class CurrencyInfoItemPresenter(CurrencyInfoItemView view)
{
    ItemIconPresenter? _icon;
    string _asset = "";

    public void SetActive(bool isActive) => view.SetActive(isActive);

    public void UpdateItem(int quantity, ItemMaster itemMaster, CurrencyInfoItemView.POSITION position)
    {
        var isGem = itemMaster.Kind is ItemMaster.ITEM_KIND.FreeGem or ItemMaster.ITEM_KIND.PaidGem;
        var asset = isGem ? $"icon_small_gem{(int)itemMaster.Kind}_shop_a" : itemMaster.AlphaAssetName;
        // Made on the first update and then reused, because each CreateIcon call puts another icon
        // into the view.
        _icon ??= view.CreateIcon().Get<ItemIconPresenter>()!;
        if (asset != _asset)
            _icon.Initialize(_asset = asset, 0, false);
        if (isGem)
            view.Initialize(itemMaster.Kind == ItemMaster.ITEM_KIND.FreeGem, quantity, position);
        else
            view.Initialize(quantity, position);
    }
}
