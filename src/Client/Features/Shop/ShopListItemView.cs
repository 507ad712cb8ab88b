/*
 * Draws a shop's tab, with its icon, its name and the time left, on a card that turns gold while
 * selected. The presenter supplies the icon, the badge and the shop, and the base class supplies
 * the selection state.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class ShopListItemView : BaseScrollItemView
{
    public const float Width = 384;

    readonly Label _shopName = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _remainTimeText = Ui.Text(Type.Note with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);
    readonly Card _card;
    readonly CustomButton _button;

    public ShopListItemView(Component icon, Component badge)
    {
        var words = Ui.Column(_shopName, _remainTimeText).Gap(0).Aligned(LayoutAlign.MiddleLeft);
        _card = Ui.Card().Holding(Ui.Row(icon.Wide(80).High(80), words.Grow()).Gap(12), new Padding(16, 20, 8, 8));
        _card.Place.Stretch();
        _button = Ui.Touchable(_card);
        this.Put(_card).Sized(Width, 104).Marked(badge);
    }

    public Observable<Unit> ClickObservable => _button.Clicked;

    /// <summary>
    /// The time left is worked out only here, so it stands still until the next update.
    /// </summary>
    public void UpdateItem(ShopDTO shop, int index)
    {
        // Passes the index to the base class before IsSelected is read for the tint.
        UpdateItem(index);
        _card.Tint = IsSelected ? Palette.Gold : null;
        (_shopName.Text, _remainTimeText.Text) = (shop.ShopMaster.Name, SaleTerm.Text("残り", shop.ExpireAt));
        _remainTimeText.Object.Active = shop.ExpireAt is not null;
    }
}
