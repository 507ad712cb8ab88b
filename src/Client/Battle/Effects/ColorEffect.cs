/*
 * Keeps one current colour, _offsetColor, and passes each change to the ChipController given to
 * Init. OnFrame advances a fade or, while none runs, the poison pulse, so a poisoned figure loses
 * its tint during a fade and pulses again afterwards. Fades move only the alpha, and the pulse
 * changes only red, green and blue.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>Tints a figure over time: fades it in or out, or makes it pulse in the colour of poison.</summary>
public sealed class ColorEffect : Component
{
    /// <summary>Opacity gained or lost with each frame.</summary>
    const float FadeStep = 25 / 255f;

    /// <summary>How fast the pulse rises and falls, per second.</summary>
    const float UP_DOWN_ELEMENT = .3f;
    const float WeakestRate = .4f;
    const float StrongestRate = .9f;

    static readonly SKColorF _plain = new(0, 0, 0);
    static readonly SKColorF _collapseColor = new SKColor(193, 38, 251);

    SKColorF _offsetColor = _plain;
    ChipController? _chipController;
    Action? _onEndFade;
    float _fade;
    float _diffRate;
    bool _diffUping = true;
    bool _isPoison;

    public void Init(ChipController chipController) => _chipController = chipController;

    public void StartPoison() => _isPoison = true;

    public void StopPoison()
    {
        if (_isPoison)
            ClearColorEffect();
    }

    public void ClearColorEffect()
    {
        _isPoison = false;
        Apply(_plain);
    }

    public void StartFadeIn(Action? onEndFadeIn) => StartFade(FadeStep, _plain.WithAlpha(0), onEndFadeIn);

    public void StartFadeOut(Action? onEndFadeOut) => StartFade(-FadeStep, _plain, onEndFadeOut);

    /// <summary>
    /// Replaces a fade that is still running, whose callback is then never called.
    /// </summary>
    void StartFade(float step, SKColorF from, Action? onEnd)
    {
        (_fade, _onEndFade) = (step, onEnd);
        Apply(from);
    }

    protected override void OnFrame()
    {
        if (_fade != 0)
            Fade();
        else if (_isPoison)
            Throb();
    }

    void Fade()
    {
        // From 0, ten steps reach 250/255 and the eleventh is clamped to 1, which ends the fade.
        Apply(_offsetColor.WithAlpha(Math.Clamp(_offsetColor.Alpha + _fade, 0, 1)));
        if (_offsetColor.Alpha is > 0 and < 1)
            return;
        // Cleared before the call, so that the callback can start another fade without having it
        // wiped.
        var onEnd = _onEndFade;
        (_fade, _onEndFade) = (0, null);
        onEnd?.Invoke();
    }

    void Throb()
    {
        var step = (float)Time.Delta * UP_DOWN_ELEMENT;
        // The first rise starts at 0 and takes 3 seconds to reach .9. Later swings between .9 and
        // .4 take about 1.7 seconds each.
        _diffRate = _diffUping ? Math.Min(_diffRate + step, StrongestRate) : Math.Max(_diffRate - step, WeakestRate);
        _diffUping = _diffUping ? _diffRate < StrongestRate : _diffRate <= WeakestRate;
        Apply(new(_collapseColor.Red * _diffRate, _collapseColor.Green * _diffRate, _collapseColor.Blue * _diffRate, _offsetColor.Alpha));
    }

    void Apply(SKColorF color)
    {
        _offsetColor = color;
        _chipController?.SetColor(color);
    }
}
