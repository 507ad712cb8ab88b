/*
 * Shows the land and, above it, a layer of rays and sparks that is active only while the battle is
 * open. OnFrame works out the place and alpha of each spark from one shared age and the spark's
 * index, so the sparks need no state of their own.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>The land, with rays and sparks that rise from behind the boss.</summary>
public sealed class BGView : BaseView
{
    const int Rays = 14;
    const int Sparks = 18;
    const float Rise = 900;

    readonly ContestBackdropView _backdrop = new();
    readonly SceneObject _effectObject = Ui.Layer("Effect");
    readonly Sticker[] _sparks =
    [
        .. Enumerable.Range(0, Sparks).Select(static i => Ui.Glyph(Sign.Star, 16 + i % 3 * 8, i % 2 == 0 ? Palette.Gold : Palette.Coral)),
    ];
    float _age;

    public BGView()
    {
        _effectObject.Put(new Sticker("all-out rays", DrawRays, 0).Placed(static p => p.Stretch()));
        foreach (var spark in _sparks)
            _effectObject.Put(spark);
        this.Put(_backdrop, _effectObject).Place.Stretch();
    }

    public void Initialize(string landAssetName, bool isOpen)
    {
        _backdrop.SetLand(landAssetName).Forget();
        _effectObject.Active = isOpen;
    }

    static void DrawRays(SKCanvas c, SKRect r)
    {
        var (middle, reach) = (new SKPoint(r.MidX, r.MidY + 40), r.Height * .8f);
        var light = Ink.Glow(middle, reach, Palette.Gold.Light(.6f).Fade(.75f), Palette.Gold.Fade(.3f), Palette.Coral.Fade(0));
        c.DrawPath(Shape.Rays(middle, reach, Rays), light);
    }

    protected override void OnFrame()
    {
        // Unscaled time keeps the sparks moving when the game's time is slowed or stopped.
        _age += Time.UnscaledDelta;
        foreach (var (i, spark) in _sparks.Index())
        {
            // Runs from 0 to 1 and starts over, with a speed and offset by index. Spark 1 starts
            // at .37 and gains .09 a second, so it starts over after 7 seconds.
            var way = (_age * (.07f + i % 4 * .02f) + i * .37f) % 1;
            spark.Place.AnchoredPosition = new((i - Sparks / 2) * (30 + 26 * way) + 14 * MathF.Sin(_age + i), way * Rise - 360);
            // The sine is 0 at both ends of the way, which hides the jump back to the start.
            spark.Alpha = MathF.Sin(way * MathF.PI);
        }
    }
}
