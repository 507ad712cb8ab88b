using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Stars that twinkle around an area of the screen, even while a battle is paused.</summary>
public sealed class FocusSparkles : Component
{
    const float Margin = 14;
    const float Twinkle = 1.1f;

    /// <summary>The stars' positions on the area's edge, as shares of its width and height.</summary>
    static readonly Vector2[] _spots = [new(0, 1), new(1, 0), new(.62f, 1), new(0, .1f), new(1, .9f), new(.36f, 0)];

    readonly Sticker[] _stars = [.. _spots.Select(static _ => Star())];

    public FocusSparkles()
    {
        foreach (var (star, spot) in _stars.Zip(_spots))
        {
            star.Place.AnchorMin = star.Place.AnchorMax = spot;
            this.Put(star);
        }
    }

    static Sticker Star() =>
        new Sticker(
            "sparkle",
            static (c, r) => c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2, 4, .4f), Ink.Fill(Palette.Gold), 4, 2),
            12
        ).Sized(44, 44);

    public void Surround(Box area)
    {
        Object.Active = true;
        Place.Size = area.Size + new Vector2(Margin * 2);
        Place.Position = new(area.Center, 0);
    }

    protected override void OnFrame()
    {
        var time = (float)(Time.UnscaledNow % 3600) / Twinkle;
        foreach (var (index, star) in _stars.Index())
            star.Place.LocalScale = new Vector3(.65f + .35f * MathF.Sin((time + index * .37f) * MathF.Tau));
    }
}
