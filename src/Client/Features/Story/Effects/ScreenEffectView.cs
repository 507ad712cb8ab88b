/*
 * Keeps one volume per colour or film effect, gathered in a single post-processing filter, and a
 * drawing of focus lines. A volume's weight is its strength; the effect methods fade it through
 * VolumeEffect, which records the tweens so that KillEffects can complete them. Focus lines are
 * just switched on or off. The filter sits on another object, so it has to be enabled and disabled
 * together with this view.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>Colour, film and noise effects over the stage, and focus lines towards its middle.</summary>
public sealed class ScreenEffectView : BaseView
{
    const int Lines = 72;

    readonly Volume _blackVolume = new() { Veil = SKColors.Black };
    readonly Volume _whiteVolume = new() { Veil = SKColors.White };
    readonly Volume _redVolume = new() { Veil = Palette.WineDeep };
    readonly Volume _sepiaVolume = new() { Film = new Film(SepiaStrength: 1, Darkness: .2f) };
    readonly Volume _noiseVolume = new() { Noise = new Noise(1) };
    readonly Volume _filmVolume = new() { Film = new Film(SepiaStrength: .6f, Darkness: .25f, Gray: .4f), Noise = new Noise(.3f) };
    readonly Sticker _focusEffect = new("focus", DrawFocus, 0);
    /// <summary>
    /// Fades started since the last KillEffects.
    /// </summary>
    readonly List<Tween> _tweenerCores = [];

    public ScreenEffectView()
    {
        Place.Stretch();
        _focusEffect.Place.Stretch();
        this.Put(_focusEffect);
        Filter = new PostProcessing(_blackVolume, _whiteVolume, _redVolume, _sepiaVolume, _noiseVolume, _filmVolume);
    }

    /// <summary>Add it to the object that it filters.</summary>
    public PostProcessing Filter { get; }

    static void DrawFocus(SKCanvas canvas, SKRect box)
    {
        using var light = Ink.Fill(SKColors.White.Fade(.6f));
        for (var i = 0; i < Lines; i++)
        {
            // SinCos returns the sine first, hence y before x. The 72 lines stand 5 degrees apart.
            var (y, x) = MathF.SinCos(i * MathF.Tau / Lines);
            // No two lines are alike.
            var (near, wide) = (.62f + .1f * MathF.Sin(i * 7.3f), .006f + .004f * MathF.Sin(i * 4.1f));
            // Goes far along the ray and aside at a right angle to it, scaled by the box so that
            // the ring becomes an ellipse. At angle 0, a far of .62 lands .62 * .8 = .496 of the
            // width right of the middle, close to the edge.
            SKPoint At(float far, float aside) =>
                new(box.MidX + (x * far - y * aside) * box.Width * .8f, box.MidY + (y * far + x * aside) * box.Height * .8f);
            // A thin triangle with its tip inwards. Its base lies outside the box at any angle:
            // even on the diagonal, 1.1 * .8 * .707 is about .62 of the width and height, beyond
            // the .5 at the edge.
            using var line = Shape.Make(b => b.AddPoly([At(near, 0), At(1.1f, wide), At(1.1f, -wide)], true));
            canvas.DrawPath(line, light);
        }
    }

    public void ResetEffect()
    {
        // Sets the weights directly, without tweens, so the stage starts clear at once.
        foreach (var volume in (Volume[])[_blackVolume, _whiteVolume, _redVolume, _sepiaVolume, _noiseVolume, _filmVolume])
            volume.Weight = 0;
        FocusEffect(false);
    }

    /// <summary>Completes the running fades at once.</summary>
    public void KillEffects()
    {
        foreach (var tween in _tweenerCores)
            tween.Complete();
        _tweenerCores.Clear();
    }

    void VolumeEffect(Volume volume, float target, float seconds)
    {
        // A volume already at its target needs no tween. Commands that remove an effect which
        // isn't on thus cost nothing.
        if (volume.Weight != target)
            _tweenerCores.Add(volume.FadeTo(target, seconds).Ease(Ease.Linear).With(this));
    }

    public void BlackEffect(float target, float seconds) => VolumeEffect(_blackVolume, target, seconds);

    public void WhiteEffect(float target, float seconds) => VolumeEffect(_whiteVolume, target, seconds);

    public void RedEffect(float target, float seconds) => VolumeEffect(_redVolume, target, seconds);

    public void SepiaEffect(float target, float seconds) => VolumeEffect(_sepiaVolume, target, seconds);

    public void NoiseEffect(float target, float seconds) => VolumeEffect(_noiseVolume, target, seconds);

    public void FilmEffect(float target, float seconds) => VolumeEffect(_filmVolume, target, seconds);

    public void FocusEffect(bool active) => _focusEffect.Object.Active = active;

    public void OnIsUiOnChanged(bool isOn) => (Object.Active, Filter.Enabled) = (isOn, isOn);
}
