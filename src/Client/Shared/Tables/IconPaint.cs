using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Draws the icons of the shared tables.</summary>
static class IconPaint
{
    /// <summary>A round sticker with a sign.</summary>
    public static void Medal(this SKCanvas c, SKRect r, SKColor hue, string sign)
    {
        Ground(c, r, hue);
        Sign.Draw(c, sign, r.MidX, r.MidY, r.Width * .5f, SKColors.White);
    }

    /// <summary>A round sticker with a word of a letter or two.</summary>
    public static void Letter(this SKCanvas c, SKRect r, SKColor hue, string text)
    {
        Ground(c, r, hue);
        c.Text(text, r.MidX, r.MidY, r.Height * .46f, SKColors.White, SKTextAlign.Center, hue.Deep(.5f), max: r.Width * .7f);
    }

    static void Ground(SKCanvas c, SKRect r, SKColor hue) =>
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Height * .39f), Ink.Down(r, hue.Light(.15f), hue.Deep(.12f)), r.Height * .06f, 1);

    /// <summary>A label with a word.</summary>
    public static void Plate(this SKCanvas c, SKRect r, string text, params SKColor[] colors)
    {
        var box = r.Grow(-r.Height * .12f);
        c.Sticker(Shape.Round(box, box.Height * .38f), Ink.Across(box, colors), r.Height * .07f, 1);
        c.Text(text, r.MidX, r.MidY, r.Height * .5f, SKColors.White, SKTextAlign.Center, Palette.Night, max: box.Width * .84f);
    }

    public static Element ToArt(this Enum.Shared.UnitEnum.ELEMENT element) =>
        System.Enum.TryParse<Element>(element.ToString(), out var found) ? found : Element.None;
}
