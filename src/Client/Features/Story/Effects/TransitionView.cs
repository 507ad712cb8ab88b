using SkiaSharp;

namespace Tarvo.View.Scenario;

/// <summary>The black before and after a story, with a fade or a wipe. While it is visible, it blocks taps.</summary>
public sealed class TransitionView : BaseView
{
    static readonly SKColor[] _greys = [SKColors.Black, SKColors.White];

    /// <summary>The rules of the wipes, by their names in stories.</summary>
    static readonly Dictionary<string, Func<SKRect, SKShader>> _transitionRules = new()
    {
        ["side"] = static box => Ramp(new(box.Left, box.MidY), new(box.Right, box.MidY)),
        ["peel"] = static box => Ramp(new(box.Right, box.Bottom), new(box.Left, box.Top)),
        ["circle"] = static box =>
            SKShader.CreateRadialGradient(new(box.MidX, box.MidY), float.Hypot(box.Width, box.Height) / 2, _greys, SKShaderTileMode.Clamp),
    };

    readonly Image _normalBlackImage = new() { Color = SKColors.Black };

    /// <summary>Inactive until the first wipe: it starts closed, and a story that only fades would never open it.</summary>
    readonly RuleImage _transitionImage = new RuleImage().Hidden();

    public TransitionView()
    {
        Place.Stretch();
        _normalBlackImage.Place.Stretch();
        _transitionImage.Place.Stretch();
        this.Put(_transitionImage, _normalBlackImage);
    }

    static SKShader Ramp(SKPoint first, SKPoint last) => SKShader.CreateLinearGradient(first, last, _greys, SKShaderTileMode.Clamp);

    public void SetBlackImageAlpha(float alpha) => (_normalBlackImage.Alpha, _normalBlackImage.TakesHits) = (alpha, alpha > 0);

    public void SetTransitionThreshold(float threshold) =>
        (_transitionImage.Threshold, _transitionImage.TakesHits) = (threshold, threshold < 1);

    public async Task FadeTo(float alpha, float duration)
    {
        _normalBlackImage.TakesHits |= alpha == 0;
        await StandAndChange(() => _normalBlackImage.Alpha, a => _normalBlackImage.Alpha = a, alpha, duration);
        SetBlackImageAlpha(alpha);
    }

    /// <param name="spriteName">The rule's name; empty keeps the last rule.</param>
    /// <param name="threshold">1 uncovers the story, 0 covers it.</param>
    public async Task TransitionTo(string spriteName, float threshold, float duration)
    {
        if (spriteName.Length > 0)
            _transitionImage.Rule = _transitionRules.GetValueOrDefault(spriteName);
        _transitionImage.Object.Active = true;
        _transitionImage.TakesHits |= threshold == 1;
        await StandAndChange(() => _transitionImage.Threshold, t => _transitionImage.Threshold = t, threshold, duration);
        SetTransitionThreshold(threshold);
    }

    /// <summary>Waits for half of the duration, and changes the value during the other half.</summary>
    async Task StandAndChange(Func<float> get, Action<float> set, float target, float duration)
    {
        if (duration <= 0)
            return;
        await Wait.Delay(Math.Floor(duration * 500), token: Gone);
        await Tweens.To(get, set, target, duration / 2).ToTask(Gone);
    }
}
