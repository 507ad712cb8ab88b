/*
 * Fills one reusable list row with either a seal or an item. Both icons are created once and stay
 * in the row, and each update switches between them, then hands the texts to the view.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A row with one content of a box.</summary>
public sealed class ItemBoxMiniItemPresenter : BasePresenter, IScrollItem
{
    readonly ItemBoxMiniItemView _view = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemIconPresenter _itemIconPresenter = new();

    public ItemBoxMiniItemPresenter()
    {
        _view.Object.Add(this);
        _view.PutIcons(
            _sealIconPresenter.Shown(SealIconView.Size, ItemBoxMiniItemView.IconSize),
            _itemIconPresenter.Sized(ItemBoxMiniItemView.IconSize, ItemBoxMiniItemView.IconSize)
        );
    }

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    public void UpdateItem(object itemData, int index)
    {
        _view.UpdateItem(index);
        // A wrong type of data throws here.
        var thing = (ItemBoxRewardItemViewData)itemData;
        var seal = thing.SealMaster;
        (_sealIconPresenter.Object.Active, _itemIconPresenter.Object.Active) = (seal is not null, seal is null);
        // A seal takes precedence if both masters are set. The item icon gets the amount 0,
        // because the row writes the quantity as its own text.
        if (seal is not null)
        {
            _sealIconPresenter.SetData(seal, isUnknown: false);
            _sealIconPresenter.Initialize();
        }
        else if (thing.ItemMaster is { } item)
            _itemIconPresenter.Initialize(item.AssetName, 0, raycastTarget: false);
        // Only seals have a second line, and an empty one makes the view give the name the full
        // height.
        _view.SetTexts(thing.ItemMaster?.Name ?? "", seal?.SecondName ?? "", thing.Quantity);
    }
}
