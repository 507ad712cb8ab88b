/*
 * Wraps a transparent square button around a picture and scales the picture to fit.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A button around a picture of any size.</summary>
public sealed class MiniIconView : BaseView
{
    const float Size = 104;

    readonly CustomButton _button = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.DECIDE);

    public MiniIconView() => this.Put(_button.Sized(Size, Size)).Sized(Size, Size);

    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void SetPicture(SceneObject picture)
    {
        // The longer side decides, which keeps the proportions: 208 by 104 is scaled by .5 to 104
        // by 52. A picture without a size keeps its scale, as dividing by 0 gives no usable one.
        var size = Math.Max(picture.Place.Size.X, picture.Place.Size.Y);
        if (size > 0)
            picture.Place.LocalScale = new(Size / size, Size / size, 1);
        picture.SetParent(_button.Object);
    }
}
