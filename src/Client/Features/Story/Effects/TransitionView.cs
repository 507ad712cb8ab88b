using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.View.Scenario;

/// <summary>The dark that a story comes out of and goes into. While it is there, no tap goes through.</summary>
public sealed class TransitionView : BaseView
{
    readonly Image _normalBlackImage = new() { Color = SKColors.Black };

    public TransitionView()
    {
        Place.Stretch();
        _normalBlackImage.Place.Stretch();
        this.Put(_normalBlackImage);
    }

    public void SetBlackImageAlpha(float alpha) => (_normalBlackImage.Alpha, _normalBlackImage.TakesHits) = (alpha, alpha > 0);

    /// <summary>Half of the time the picture stands, in the other half it changes.</summary>
    public async Task FadeTo(float alpha, float duration)
    {
        _normalBlackImage.TakesHits |= alpha == 0;
        if (duration > 0)
        {
            await Wait.Delay(Math.Floor(duration * 500), token: Gone);
            await Tweens.To(() => _normalBlackImage.Alpha, a => _normalBlackImage.Alpha = a, alpha, duration / 2).ToTask(Gone);
        }
        SetBlackImageAlpha(alpha);
    }
}
