/*
 * A square touch area that holds an item's icon and a selection mark at its corner; it passes taps
 * on and keeps the mark hidden until SetSelectObj shows it.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.ItemList;

public sealed class ItemListIconView : BaseView
{
    public const float Size = 148;
    readonly Sticker _selectObj = SelectMark.Make(52);
    readonly CustomButton _button = Ui.Touchable(new Image { Color = SKColors.Transparent });

    public ItemListIconView(Component icon)
    {
        _button.Place.Stretch();
        _selectObj.Place.Pin(1, 1).At(8, 8);
        this.Put(_button.Put(icon.Sized(Size, Size), _selectObj.Hidden())).Sized(Size, Size);
    }

    public Observable<Unit> ClickObservable => _button.Clicked;

    public void SetSelectObj(bool isSelected) => _selectObj.Object.Active = isSelected;
}
