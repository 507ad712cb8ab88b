using SkiaSharp;
using Tarvo.Art;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>A seal with a front and a back. Rotate the object about its vertical axis to show the back.</summary>
sealed class TurningSeal : BaseView
{
    const float Size = 512;
    readonly Image _front = new() { TakesHits = false };
    readonly Image _back = new() { TakesHits = false };
    readonly (string Front, string Back) _addresses;

    public TurningSeal(string front, string back, Rarity rarity = Rarity.R)
    {
        _addresses = (front, back);
        Place.Sized(Size, Size);
        _front.Place.Stretch();
        _back.Place.Stretch();
        // From behind, everything is mirrored. So mirror the back in advance.
        _back.Place.LocalScale = new(-1, 1, 1);
        if (rarity == Rarity.UR)
            this.Put(Halo());
        this.Put(_back.Named("Back").Hidden(), _front.Named("Front"));
    }

    /// <summary>The rarest seals have a rotating rainbow behind them.</summary>
    static SceneObject Halo()
    {
        var round = new Clip("Round", 12, loops: true).Rotation("Rainbow", (0, 0), (12, 360));
        var halo = new SceneObject("Halo").Put(new Sticker("seal halo", DrawHalo, 0).Named("Rainbow").Sized(Size * 1.16f, Size * 1.16f));
        halo.Add(new Animator(AnimatorGraph.Of(new AnimatorState("Round", round))) { Unscaled = true });
        return halo;
    }

    static void DrawHalo(SKCanvas c, SKRect r)
    {
        const int rays = 20;
        var (foil, ray) = (Rarity.UR.Foil(), Shape.Svg("M0 0L-14-100H14Z"));
        for (var i = 0; i < rays; i++)
        {
            var hue = foil[i % foil.Length];
            c.DrawPath(
                ray.At(r.MidX, r.MidY, r.Width / 200, i * 360f / rays),
                Ink.Glow(new(r.MidX, r.MidY), r.Width / 2, hue, hue, hue, hue, hue.Fade(0))
            );
        }
    }

    protected override void OnCreated()
    {
        _initializeState.Value = InitializeState.Start;
        Load().Forget();
    }

    async Task Load()
    {
        await Task.WhenAll(SetImage(_front, _addresses.Front), SetImage(_back, _addresses.Back));
        _initializeState.Value = InitializeState.Finish;
    }

    protected override void OnAfterFrame()
    {
        var turn = 0f;
        for (var at = Object; at is not null; at = at.Parent!)
            turn += at.Place.LocalRotation.Y;
        var isFront = MathF.Cos(turn * MathF.PI / 180) >= 0;
        (_front.Object.Active, _back.Object.Active) = (isFront, !isFront);
    }
}
