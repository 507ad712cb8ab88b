using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The marks for selected items.</summary>
static class SelectMark
{
    /// <summary>A tick on the corner.</summary>
    public static Sticker Make(float size = 48)
    {
        var mark = new Sticker(
            "chosen",
            static (c, r) =>
            {
                c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Fill(Palette.Coral), r.Width * .09f, 2);
                Sign.Draw(c, Sign.Check, r.MidX, r.MidY, r.Width * .6f, SKColors.White);
            },
            10
        ).Sized(size, size);
        mark.Place.Pin(1, 1).At(size * .15f, size * .15f);
        return mark;
    }

    /// <summary>An edge around the selected item, to be placed behind it.</summary>
    public static Sticker Edge() =>
        new(
            "chosen edge",
            static (c, r) =>
            {
                c.DrawPath(Shape.Round(r, r.Width * .18f), Ink.Fill(Palette.Coral));
                c.DrawPath(Shape.Round(r.Grow(-6), r.Width * .18f - 6), Ink.Fill(Palette.Coral.Light(.8f)));
            },
            4
        );
}
