/*
 * Fills a layer with four clouds and twelve sparks, each kept with its own speed, and moves them a
 * little every frame. Places are measured from the middle, and whatever drifts far enough to the
 * right or upwards comes back on the opposite side.
 */
using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Clouds that drift past a tower, and sparks that rise along it.</summary>
public sealed class TowerAir : Component
{
    const float Width = 1400;
    const float Height = 1200;

    readonly List<(Place Place, Vector2 Speed)> _things = [];

    public TowerAir(Land land)
    {
        Place.Stretch();
        for (var i = 0; i < 4; i++)
        {
            var cloud = new Sticker((land, "tower cloud"), (c, r) => Landscapes.Cloud(c, r.MidX, r.Bottom, r.Width * .8f, land));
            Add(cloud.Sized(260 + i % 2 * 110, 130), i, new(14 + 6 * i, 0));
        }
        for (var i = 4; i < 16; i++)
            Add(Ui.Glyph(Sign.Of(Element.White), 14 + i % 3 * 8, Palette.Gold.Light(.5f)), i, new(0, 16 + i * 2));

        void Add(Sticker thing, int number, Vector2 speed)
        {
            // The height comes from the fraction of number * .27: number 4 gives .08, so (.08 -
            // .5) * 1200 = -504.
            thing.Place.At(Lot.Pick(number, "across", (int)Width) - Width / 2, (number * .27f % 1 - .5f) * Height);
            _things.Add((thing.Place, speed));
            this.Put(thing);
        }
    }

    /// <summary>The default sky, for towers without their own.</summary>
    public static Sticker Sky() =>
        new Sticker("tower sky", static (c, r) => Towers.Sky(c, r, new(1, Element.None, default) { Land = Land.Night }), 0).Placed(
            static p => p.Stretch()
        );

    protected override void OnFrame()
    {
        foreach (var (place, speed) in _things)
        {
            var at = place.AnchoredPosition + speed * Time.UnscaledDelta;
            // Clouds go on to 1400, which is 700 past the edge, before they return to -700. Sparks
            // return to -600 once they are above 600.
            place.AnchoredPosition = new(at.X > Width / 2 + 700 ? -Width / 2 : at.X, at.Y > Height / 2 ? -Height / 2 : at.Y);
        }
    }
}
