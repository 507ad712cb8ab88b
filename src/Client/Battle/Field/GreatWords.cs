using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>Creates the large words over the field, on a background that sets them off from any landscape.</summary>
static class GreatWords
{
    /// <summary>Enough for two screens side by side.</summary>
    const float TapeWidth = 4384;

    /// <summary>Puts the words on a strip of tape across the screen, with slanted stripes along its edges.</summary>
    public static SceneObject OnTape(string text, float size, SKColor tape, params SKColor[] colors)
    {
        var strip = new Sticker((tape, colors[0], "battle tape"), (c, r) => DrawTape(c, r, tape, colors[0])).Sized(TapeWidth, size + 150);
        var words = new SceneObject("Tape").Put(strip, Ui.Letters(text, size, 5, colors));
        words.Place.LocalRotation = new(0, 0, 3);
        return words;
    }

    /// <summary>Puts the words in front of rays that fade outwards.</summary>
    public static SceneObject OnBurst(string text, float size, params SKColor[] colors) =>
        new SceneObject("Burst").Put(Sunburst.Of(Palette.Gold.Light(.6f), 1100), Ui.Letters(text, size, 5, colors));

    static void DrawTape(SKCanvas c, SKRect r, SKColor tape, SKColor stripe)
    {
        const float Edge = 30;
        c.Sticker(Shape.Round(r, 8), Ink.Down(r, tape.Deep(.2f), tape.Deep(.5f)), 6, 8);
        var stripes = Ink.Fill(stripe);
        for (var x = r.Left; x < r.Right - 3 * Edge; x += 2.4f * Edge)
            foreach (var y in (float[])[r.Top, r.Bottom - Edge])
                c.DrawPath(Shape.Svg("M30 0H66L36 30H0Z").At(x, y), stripes);
    }
}
