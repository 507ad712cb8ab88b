/*
 * Draws a box, an arrow and a horizontal list of the items it stands in for. The inner list is
 * part of a row that is itself reused.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxNoticeDialogCellView : BaseScrollItemView
{
    const float IconSize = ScrollContentsIconPresenter.Size;
    readonly InfiniteScroll _scroll = Ui.RecyclingList(16, horizontal: true);
    bool _isFilled;

    public ItemBoxNoticeDialogCellView(Component boxIcon)
    {
        var icon = new SceneObject("Box").Put(boxIcon.Sized(IconSize, IconSize));
        icon.Place.Pin(0, .5f).Sized(IconSize, IconSize).At(24, 0);
        var card = Ui.Card(icon, Ui.Glyph(Sign.Next, 44, Palette.Quiet).Spot(156, 46, 44, 44), _scroll.Spot(224, 14, 680, IconSize));
        card.Place.Stretch();
        this.Put(card).Sized(928, IconSize + 28);
    }

    public void UpdateItems(IEnumerable<(ItemMaster Item, int Amount)> items)
    {
        // The template is set once, and later updates of the row only exchange the data.
        if (!_isFilled)
            _scroll.Fill(ObjectTemplate.Of<ScrollContentsIconPresenter>());
        _isFilled = true;
        // The tuples are value types, which covariance does not turn into objects, so Cast boxes
        // each one.
        _scroll.UpdateItemData(items.Cast<object>());
    }
}
