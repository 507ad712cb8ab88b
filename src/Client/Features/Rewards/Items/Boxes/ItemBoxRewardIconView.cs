/*
 * Stacks a seal icon, an item icon and the marks of selection inside one button, so that the whole
 * square reacts to a tap.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxRewardIconView : BaseView
{
    public const float Size = 128;
    readonly Sticker _selectObj = SelectMark.Make(48);
    readonly Sticker _edge = SelectMark.Edge();
    readonly CustomButton _button = Ui.Touchable(new Image { Color = SKColors.Transparent });

    public ItemBoxRewardIconView(Component sealIcon, Component itemIcon)
    {
        _button.Place.Stretch();
        _selectObj.Place.Pin(1, 1).At(8, 8);
        _edge.Place.Stretch(-2, -2, -2, -2);
        // The order sets what covers what: the edge lies under the icons and the tick over them.
        // Both stay hidden until SetSelectObj.
        _button.Put(_edge.Hidden(), sealIcon.Shown(SealIconView.Size, Size), itemIcon.Sized(Size, Size), _selectObj.Hidden());
        this.Put(_button).Sized(Size, Size);
    }

    public Observable<Unit> ClickObservable => _button.Clicked;

    public void SetSelectObj(bool hasEdge, bool hasTick) => (_edge.Object.Active, _selectObj.Object.Active) = (hasEdge, hasTick);
}
