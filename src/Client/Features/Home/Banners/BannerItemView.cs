using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A banner. In a carousel, its position is that of its left edge.</summary>
public sealed class BannerItemView : BaseView
{
    readonly Image _image = new();
    readonly CustomButton _button;
    Tween? _slide;

    public BannerItemView()
    {
        _image.Place.Stretch();
        _button = Ui.Touchable(_image, CustomButton.SE_TYPE.DECIDE);
        this.Put(_image).Sized(BannerCarouselView.Width, BannerCarouselView.Height);
    }

    /// <summary>In a window that clips the banner, lets the window grow under the mouse instead.</summary>
    public void RiseWith(Component window) => _button.Feedback = new ScaleFeedback(_button, window);

    public Observable<Unit> OnClickButtonObservable => _button.Clicked;

    public float X
    {
        get => Place.AnchoredPosition.X;
        set => Place.AnchoredPosition = new(value, 0);
    }

    public float Width => Place.Size.X;

    /// <summary>Without a picture, the banner is a plain area, but can still be tapped.</summary>
    public void SetImage(Sprite? sprite)
    {
        (_image.Sprite, _image.Color) = (sprite, sprite is null ? Art.Palette.Haze : SKColors.White);
        UpdateImageActive(true);
    }

    /// <summary>Hides the banner while its picture is being loaded.</summary>
    public void UpdateImageActive(bool isActive) => _image.Alpha = isActive ? 1 : 0;

    public async Task SlideAnimation(float vx, Action completeCallback)
    {
        CompleteAnimation();
        var slide = this.SlideX(X + vx, 1).Ease(Ease.OutCubic).Unscaled().OnComplete(completeCallback);
        _slide = slide;
        await slide.ToTask(Gone);
    }

    /// <summary>Stops the banner where it is.</summary>
    public void CompleteAnimation() => _slide?.Kill();
}
