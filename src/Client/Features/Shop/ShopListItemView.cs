using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class ShopListItemView : BaseScrollItemView
{
    public const float Width = 384;

    readonly Label _shopName = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _remainTimeText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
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

    public void UpdateItem(ShopDTO shop, int index)
    {
        UpdateItem(index);
        _card.Tint = IsSelected ? Palette.Coral : null;
        (_shopName.Text, _shopName.Color) = (shop.ShopMaster.Name, IsSelected ? SKColors.White : Palette.Plum);
        (_remainTimeText.Text, _remainTimeText.Color) = (
            SaleTerm.Text("残り", shop.ExpireAt),
            IsSelected ? SKColors.White : Palette.CoralDeep
        );
        _remainTimeText.Object.Active = shop.ExpireAt is not null;
    }
}
