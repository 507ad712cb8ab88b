/*
 * Paints a boss's lair from back to front: land, sky tint, moon, silhouette, mist and stars. The
 * difficulty, counted from 0, selects the sky and the hue and sets the number of stars. HueOf
 * shares the hue with other parts of the screen, so they match the moon.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>Draws a boss's land under a large moon, with the boss's silhouette. Harder stages have a darker sky.</summary>
public static class BossLair
{
    static readonly SKColor[] _hues = [Palette.Mint, Palette.Gold, Palette.Coral];
    /// <summary>
    /// Parallel to _hues: the same index is the same difficulty.
    /// </summary>
    static readonly SKColor[] _skies = [Palette.Dusk, Palette.Wine, Palette.Night.Deep(.5f)];

    /// <summary>The colour of a difficulty's moon, button and box.</summary>
    public static SKColor HueOf(int difficulty) => _hues[Math.Clamp(difficulty, 0, _hues.Length - 1)];

    public static SceneObject Make(ArtSubject boss, int difficulty) =>
        new Sticker((boss, difficulty, "lair"), (c, r) => Draw(c, r, boss, difficulty), 0) { TakesHits = false }.Named("Lair");

    static void Draw(SKCanvas c, SKRect r, ArtSubject boss, int difficulty)
    {
        // Difficulties past the end use the last colours, so 5 looks like 2 here, though it still
        // gets more stars.
        var (sky, hue) = (_skies[Math.Clamp(difficulty, 0, _skies.Length - 1)], HueOf(difficulty));
        var moon = new SKPoint(r.MidX + 280, r.MidY - 60);
        Landscapes.Draw(c, r, boss.Land, boss.Seed, .12f, .8f, .7f);
        c.DrawRect(r, Ink.Down(r, sky.Fade(.94f), sky.Fade(.72f), Palette.Night.Fade(.62f)));
        c.DrawCircle(moon, 720, Ink.Glow(moon, 720, hue.Fade(.6f), hue.Fade(0)));
        c.DrawCircle(moon, 390, Ink.Glow(moon, 390, hue.Light(.7f), hue.Light(.25f)));
        // SrcIn keeps the shape's alpha but replaces its colours, which turns the creature into a
        // plain silhouette.
        using var filter = SKColorFilter.CreateBlendMode(sky.Deep(.35f).Fade(.6f), SKBlendMode.SrcIn);
        using var shadow = new SKPaint { ColorFilter = filter };
        // Draws the creature into a layer, so that the filter colours it as a whole when Restore
        // puts the layer on the canvas.
        c.SaveLayer(shadow);
        boss.Creature.Draw(c, moon.X, moon.Y + 330, 440, true);
        c.Restore();
        // Drawn after the creature, so its lower part sinks into the mist.
        var mist = new SKRect(r.Left, r.MidY + 60, r.Right, r.Bottom);
        c.DrawRect(mist, Ink.Down(mist, Palette.Night.Fade(0), Palette.Night.Fade(.85f)));
        // Gives 24 stars at difficulty 0 and 56 at 2. Their sizes cycle through 5, 8, 11 and 14.
        for (var i = 0; i < 24 + 16 * difficulty; i++)
        {
            var (x, y) = (r.Left + Lot.Pick(i, "across", (int)r.Width), r.Top + Lot.Pick(i, "down", (int)r.Height));
            c.DrawPath(Shape.Star(x, y, 5 + i % 4 * 3, 4, .35f), Ink.Fill(hue.Light(.5f).Fade(.55f)));
        }
    }
}
