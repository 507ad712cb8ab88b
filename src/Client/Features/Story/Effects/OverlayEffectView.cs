/*
 * Holds a white and a red image under one canvas group. A flash activates its image, fades the
 * group in and out, and deactivates the image again, so the group's alpha sets the strength and
 * the active image sets the colour.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Scenario;

/// <summary>Flashes over the stage.</summary>
public sealed class OverlayEffectView : BaseView
{
    readonly Image _white = new() { Color = SKColors.White, TakesHits = false };
    readonly Image _red = new() { Color = Palette.Coral, TakesHits = false };
    readonly CanvasGroup _canvasGroup = new();

    public OverlayEffectView()
    {
        Place.Stretch();
        _white.Place.Stretch();
        _red.Place.Stretch();
        this.With(_canvasGroup).Put(_white.Hidden(), _red.Hidden());
    }

    public void Initialize() => _canvasGroup.Alpha = 0;

    public Task FlashWhite(float seconds) => Flash(_white, seconds);

    public Task FlashRed(float seconds) => Flash(_red, seconds);

    /// <summary>
    /// Half of the time goes to each direction: 0.3 seconds give 0.15 up and 0.15 down.
    /// </summary>
    async Task Flash(Image target, float seconds)
    {
        target.Object.Active = true;
        await _canvasGroup.FadeTo(1, seconds / 2).Ease(Ease.Linear).ToTask(Gone);
        await _canvasGroup.FadeTo(0, seconds / 2).Ease(Ease.Linear).ToTask(Gone);
        target.Object.Active = false;
    }

    public void OnIsUiOnChanged(bool isOn) => Object.Active = isOn;
}
