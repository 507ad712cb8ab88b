/*
 * Draws the album's parts from shapes and palette colours. Most methods return a Sticker whose key
 * holds the arguments that change the drawing, such as the page side or the tab index. Cover
 * instead paints straight onto a canvas that the caller supplies.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.SealPictorialBook;

/// <summary>The artwork of the album: binder, pages, rings, tabs, and covers for places without a seal.</summary>
static class BookArt
{
    public const float Width = 1600;
    public const float Height = 812;
    /// <summary>
    /// Two pages side by side take 1572 of the binder's 1600, and a page is 28 lower than the
    /// binder, which leaves a rim.
    /// </summary>
    public const float PageWidth = 786;
    public const float PageHeight = 784;

    /// <summary>
    /// The index wraps around these five colours, so tab 5 is coral again. An open tab takes the
    /// paper colour instead.
    /// </summary>
    static readonly SKColor[] _tabs = [Palette.Coral, Palette.Gold, Palette.Mint, Element.Blue.Hue(), Element.Purple.Hue()];

    public static Sticker Binder() =>
        new("album binder", static (c, r) => c.Sticker(Shape.Round(r, 44), Ink.Fill(Palette.CoralDeep.Deep(.25f)), 8, 10));

    /// <summary>
    /// The two sides swap the order of their colours, so that the shaded end of both pages meets at
    /// the middle of the album.
    /// </summary>
    public static Sticker Page(bool isRight) =>
        new(
            ("album page", isRight),
            (c, r) =>
                c.DrawPath(
                    Shape.Round(r, 30),
                    Ink.Across(r, isRight ? Palette.Paper.To(Palette.Crease, .7f) : Palette.Paper, isRight ? Palette.Paper : Palette.Crease)
                ),
            4
        );

    public static Sticker Rings() => new("album rings", static (c, r) =>
        {
            for (var i = 0; i < 5; i++)
            {
                // Centres each ring in its fifth of the height: 500 high gives 50, 150, 250, 350
                // and 450.
                var y = r.Top + r.Height * (i + .5f) / 5;
                c.DrawCircle(r.MidX - 28, y, 11, Ink.Fill(Palette.Plum.Fade(.35f)));
                c.DrawCircle(r.MidX + 28, y, 11, Ink.Fill(Palette.Plum.Fade(.35f)));
                // The arc ends at -28 and 28, the centres of the two holes, so these offsets must
                // change together. It is drawn last to cover the holes.
                c.DrawPath(Shape.Svg("M-28 0C-28-26 28-26 28 0").At(r.MidX, y), Ink.Line(Palette.Haze.Light(.5f), 11));
            }
        });

    public static Sticker Slot() =>
        new(
            "album slot",
            static (c, r) =>
            {
                c.DrawPath(Shape.Round(r, 22), Ink.Fill(SKColors.White.Fade(.65f)));
                c.DrawPath(Shape.Round(r, 22), Ink.Line(Palette.Crease.Deep(.06f), 3));
            },
            4
        );

    /// <param name="isToCome">Whether the place's seal is still to be released. Otherwise it is missing.</param>
    public static void Cover(SKCanvas c, SKRect r, bool isToCome)
    {
        var shape = Shape.Circle(r.MidX, r.MidY, r.Width * .4f);
        c.DrawPath(shape, Ink.Fill(isToCome ? Palette.Crease : Palette.Haze.Light(.4f)));
        c.DrawPath(shape, Ink.Line(Palette.Haze.Fade(.5f), 3));
        c.Text("？", r.MidX, r.MidY, r.Width * .34f, Palette.Haze, SKTextAlign.Center);
    }

    /// <summary>A tab at the edge, with its left part under the binder.</summary>
    public static Sticker Tab(int index, bool isOn) =>
        new(("album tab", index, isOn), (c, r) =>
            c.Sticker(Shape.Round(r, 26), Ink.Fill(isOn ? Palette.Paper : _tabs[index % _tabs.Length].Light(.15f)), 6, 3)
        );
}
