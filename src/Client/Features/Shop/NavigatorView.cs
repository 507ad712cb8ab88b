/*
 * Shows an animated shopkeeper in a fixed area of the screen, hidden until ShowNavigator. The
 * entrance and each reaction play once and then hand over to a looping wait motion.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class NavigatorView : BaseView
{
    const float FigureHeight = 400;

    readonly Character _keeper = new(new FigureArt(new LiveFigure(Cast.ShopKeeper, FigureHeight))) { TakesHits = false };
    /// <summary>
    /// Transparent but still hit by taps. It takes them in place of the figure, which has hits
    /// turned off.
    /// </summary>
    readonly Image _unitParent = new() { Color = SKColors.Transparent };

    public NavigatorView()
    {
        Place.Stretch();
        _keeper.Place.Pin(.5f, 0).Sized(0, 0);
        this.Put(_unitParent.Put(_keeper).Named("Keeper").OnScreen(1588, 640, 300, FigureHeight, LayoutAlign.LowerRight).Hidden());
    }

    public Observable<PointerEvent> TapObservable => PointerTrigger.Of(_unitParent).WentUp;

    public void ShowNavigator()
    {
        _unitParent.Object.Active = true;
        _keeper.Play(SDMotionEnum.GetShopInName, finished: PlayWaitMotion);
    }

    public void React(string motion)
    {
        this.PlaySound("select_chara").Forget();
        _keeper.Play(motion, finished: PlayWaitMotion);
    }

    void PlayWaitMotion() => _keeper.Play(SDMotionEnum.GetShopWaitName, loops: true);
}
