/*
 * Paints a plate for each difficulty in two rows, one in colour and one in grey. Both rows use the
 * same Draw and differ only in the hue they pass, so a change to the shapes affects both.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Draws the plates of the all-out battle's difficulties, which are numbered from 1. The hardest is on fire.</summary>
public sealed class AllOutBattleShareAssets
{
    public const int Width = 540;
    public const int Height = 172;

    static readonly SKColor _gray = Palette.Quiet.Deep(.45f);
    /// <summary>
    /// The order sets the difficulty: the hue at index 2 is that of difficulty 3. The length sets
    /// the number of plates, so a further hue would add one and move the flames to it.
    /// </summary>
    static readonly SKColor[] _hues = [Palette.MintDeep, Element.Blue.Hue(), Palette.GoldDeep, Palette.Wine];

    readonly SpriteRow _difficultySprites = new(_hues.Length, Width, Height, static (c, r, i) => Draw(c, r, i, _hues[i]));
    readonly SpriteRow _difficultyGraySprites = new(_hues.Length, Width, Height, static (c, r, i) => Draw(c, r, i, _gray));

    public IReadOnlyList<Sprite> DifficultySprites => _difficultySprites;

    public Sprite? GetDifficultySprite(int difficulty) => From(_difficultySprites, difficulty - 1);

    public Sprite? GetDifficultyGraySprite(int difficulty) => From(_difficultyGraySprites, difficulty - 1);

    static Sprite? From(SpriteRow row, int index)
    {
        // Difficulty 0, for example, arrives as -1, which is logged and gives null instead of a
        // sprite.
        if (index >= 0)
            return row[index];
        Log.Error($"<color=\"yellow\">Argument Out Of Range: {index} has no element of _difficultySprites.</color>");
        return null;
    }

    static void Draw(SKCanvas c, SKRect r, int index, SKColor hue)
    {
        var plate = Shape.Round(r.Grow(-14), 30);
        c.Sticker(plate, Ink.Across(r, hue.Deep(.2f), hue, hue.Light(.2f)), 6, 3);
        c.Save();
        c.ClipPath(plate, antialias: true);
        c.DrawPath(Shape.Star(r.Right - 80, r.MidY, 130 + 20 * index, 8 + 3 * index, .66f), Ink.Fill(hue.Light(.5f).Fade(.35f)));
        // The test of index lets the loop run for the last plate only. The twelfth flame stands at
        // 20 + 11 * 46 = 526 of 540, and the clip cuts off what crosses the plate's edge.
        for (var i = 0; index == _hues.Length - 1 && i < 12; i++)
            c.DrawPath(
                Shape.Svg("M-26 0Q-30-30-4-58Q0-34 14-42Q34-16 26 0Z").At(r.Left + 20 + i * 46, r.Bottom - 8, .8f + i % 3 * .25f),
                Ink.Fill(hue.Deep(.45f).Fade(.7f))
            );
        c.Restore();
        // Draws index + 1 stars from right to left, so difficulty 3 has three.
        for (var i = 0; i <= index; i++)
            c.Sticker(Shape.Star(r.Right - 54 - i * 38, r.Bottom - 48, 17), Ink.Fill(hue == _gray ? hue.Light(.5f) : Palette.Gold), 3, 1);
    }
}
