/*
 * Lays an invisible button over the whole screen to catch taps, with a hint inside it and a
 * separate skip button. The presenter decides when each can be seen.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResultWaitClickView : BaseView
{
    readonly CustomButton _clickerButton = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.SELECT);
    readonly CustomButton _skipButton = Ui.Quiet("スキップ", Sign.Next);
    readonly Label _clickText = Ui.Text(Type.Great with { Size = 44 }, "クリックで開ける");

    public GachaResultWaitClickView()
    {
        Place.Stretch();
        _clickerButton.Feedback = null;
        _clickerButton.Place.Stretch();
        // The hint is a child of the tap button and disappears with it, whatever
        // SetVisibleClickText says. The skip button comes later and so lies in front, where the
        // full-screen button can't take its taps.
        this.Put(
            _clickerButton.Put(_clickText.OnScreen(660, 984, 600, 72, LayoutAlign.LowerCenter).Bobbing()),
            _skipButton.OnScreen(1608, 32, 280, 80, LayoutAlign.UpperRight)
        );
    }

    public Observable<Unit> OnClickObservable => _clickerButton.Clicked;
    public Observable<Unit> OnClickSkipObservable => _skipButton.Clicked;

    public void SetVisibleClickerButton(bool isVisible) => _clickerButton.Object.Active = isVisible;

    public void SetVisibleSkipButton(bool isVisible) => _skipButton.Object.Active = isVisible;

    public void SetVisibleClickText(bool isVisible) => _clickText.Object.Active = isVisible;
}
