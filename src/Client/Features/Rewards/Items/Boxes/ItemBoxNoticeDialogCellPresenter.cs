using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Interface;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A box, how many of them, and what they stand in for.</summary>
public sealed class ItemBoxNoticeDialogCellPresenter : BasePresenter, IScrollItem
{
    const float IconSize = ScrollContentsIconPresenter.Size;

    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly InfiniteScroll _scroll = Ui.RecyclingList(16, horizontal: true);
    ItemBoxListItemData? _prevData;
    bool _isFilled;

    public ItemBoxNoticeDialogCellPresenter()
    {
        var icon = new SceneObject("Box").Put(_itemIconPresenter.Shown(ItemIconView.Size, IconSize));
        icon.Place.Pin(0, .5f).Sized(IconSize, IconSize).At(24, 0);
        var card = Ui.Card(icon, Ui.Glyph(Sign.Next, 44, Palette.Quiet).Spot(156, 46, 44, 44), _scroll.Spot(224, 14, 680, IconSize));
        card.Place.Stretch();
        Place.Sized(928, IconSize + 28);
        Object.Put(card);
    }

    public void UpdateItem(object itemData, int index)
    {
        if (itemData == _prevData)
            return;
        _prevData = (ItemBoxListItemData)itemData;
        if (!_isFilled)
            _scroll.Fill(ObjectTemplate.Of<ScrollContentsIconPresenter>());
        _isFilled = true;
        _itemIconPresenter.Initialize(_prevData.ItemBox, _prevData.ConversionItemList.Sum(static item => item.Amount), true);
        _scroll.UpdateItemData(_prevData.ConversionItemList.Cast<object>());
    }
}
