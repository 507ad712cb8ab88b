/*
 * Shows a word with a burst of stars as a seal lands, then destroys itself. The place follows the
 * seal's misalignment, while the word, colour and burst depend on whether it is a head.
 */
using SkiaSharp;
using Tarvo.Art;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>The sound of a seal that is slapped on, written next to it where it covers nothing.</summary>
public sealed class OnomatopoeiaEffectView : BaseView
{
    const float _fadeStartTime = .25f;
    const float _fadeDuration = .2f;

    public void Initialize(float rotationZ, SEAL_MISALIGNED misalignedType, bool isHead)
    {
        var (x, y, tilt) = misalignedType switch
        {
            SEAL_MISALIGNED.LEFT => (-265, 110, 4),
            SEAL_MISALIGNED.RIGHT => (265, 110, -4),
            _ => (0, 214, -4),
        };
        var hue = isHead ? Palette.Gold : Palette.Mint;
        var words = (isHead ? Ui.Letters("キラーン！", 60) : Ui.Letters("ぺたっ", 60, colors: hue)).Placed(place => place.At(x, y));
        var burst = new ParticleStyle
        {
            Burst = isHead ? 22 : 6,
            Life = .45f,
            Speed = isHead ? 900 : 480,
            Size = isHead ? 40 : 26,
            Colors = [hue, SKColors.White],
            Shape = Shape.Star(0, 0, .5f),
        };
        var group = new CanvasGroup();
        this.With(group).Put(new ParticleSystem(burst) { Unscaled = true }.Around(x, y, 10, 10), words);
        // Turning the root swings the word round the seal's centre too. The tilts add up: a left
        // seal at 15 degrees gives a word at 19.
        Place.LocalRotation = new(0, 0, rotationZ);
        words.Place.LocalRotation = new(0, 0, tilt);
        words.Pop(1.6f);
        // The delay of .25 s and the fade of .2 s end at .45 s, just as long as the particles
        // live.
        group.FadeTo(0, _fadeDuration).Delay(_fadeStartTime).Unscaled().OnComplete(Object.Destroy);
    }
}
