/*
 * Paints a foil packet in two pieces that match along a straight cut: a strip with a toothed upper
 * edge and a body with a toothed lower edge. Both pieces take their foil from the same choice of
 * colours and their outline from the same path builder, so a given look matches across the cut.
 * The body then adds shine, an emblem and a label in that order, each laid over the previous one.
 * The class keeps no state: everything follows from the rectangle and the look passed in.
 */
using SkiaSharp;
using Tarvo.Art;
using VisualRareType = Tarvo.Data.DTO.RewardItemForEffectWrap.VisualRareType;

namespace Tarvo.Shared;

/// <summary>Draws the packets of a draw, with a hint at what is inside and how precious it is.</summary>
static class PacketArt
{
    /// <summary>
    /// Depth of a tooth. The pressed lines are placed from it too, so they keep 4 units clear of
    /// the notches in both pieces.
    /// </summary>
    const float Tooth = 8;

    /// <summary>The strip that is torn off.</summary>
    public static void DrawTop(SKCanvas c, SKRect r, VisualRareType look)
    {
        c.Sticker(Crimped(r, atTop: true), Ink.Across(r, Colors(look).Foil), 6, 0);
        DrawCrimp(c, r.Left, r.Right, r.Top + Tooth + 4);
    }

    /// <summary>
    /// The emblem's centre depends on the width, not the height: a body 200 wide has it 82 below
    /// the cut.
    /// </summary>
    public static void DrawBody(SKCanvas c, SKRect r, VisualRareType look)
    {
        var (foil, ink) = Colors(look);
        var middle = new SKPoint(r.MidX, r.Top + r.Width * .41f);
        using var body = Crimped(r, atTop: false);
        c.Sticker(body, Ink.Across(r, foil), 6, 6);
        c.Save();
        // The star reaches far beyond the packet, so the clip holds it inside the foil. Restore
        // lifts the clip before the crimp, emblem and label are drawn.
        c.ClipPath(body, antialias: true);
        var shine = look == VisualRareType.God ? Palette.Gold : SKColors.White;
        c.DrawPath(Shape.Star(middle.X, middle.Y, r.Height * 1.3f, points: 14, inner: .16f, soft: 0), Ink.Fill(shine.Fade(.32f)));
        c.DrawRect(new SKRect(r.Right - 14, r.Top, r.Right, r.Bottom), Ink.Fill(Palette.Night.Fade(.12f)));
        c.DrawPath(Shape.Round(new(r.Left + 9, r.Top + 12, r.Left + 16, r.Bottom - 72), 4), Ink.Fill(SKColors.White.Fade(.55f)));
        c.Restore();
        DrawCrimp(c, r.Left, r.Right, r.Bottom - Tooth - 14);
        DrawEmblem(c, middle, look, ink);
        DrawLabel(c, new(r.Left + 20, r.Bottom - 64, r.Right - 20, r.Bottom - 30), look, ink);
    }

    /// <summary>
    /// The last arm serves God and any value not listed above it.
    /// </summary>
    static (SKColor[] Foil, SKColor Ink) Colors(VisualRareType look) =>
        look switch
        {
            VisualRareType.Seal => ([Palette.Mint.Light(.35f), Palette.Mint, Palette.MintDeep], Palette.MintDeep.Deep(.2f)),
            VisualRareType.Normal => (Rarity.R.Foil(), Palette.Dusk),
            VisualRareType.Rare => (Rarity.SR.Foil(), Palette.GoldDeep.Deep(.3f)),
            VisualRareType.Rainbow => (Rarity.UR.Foil(), Palette.CoralDeep),
            _ => ([Palette.Dusk, Palette.Night, Palette.Plum], Palette.GoldDeep),
        };

    /// <summary>
    /// The teeth run from left to right, then the path closes along the straight cut. With 22
    /// steps, both end points have an even index and lie on the outer edge; an odd number would end
    /// the right side in a notch.
    /// </summary>
    static SKPath Crimped(SKRect r, bool atTop)
    {
        const int corners = 22;
        var (edge, cut, inwards) = atTop ? (r.Top, r.Bottom, Tooth) : (r.Bottom, r.Top, -Tooth);
        var teeth = Enumerable.Range(0, corners + 1).Select(i => new SKPoint(r.Left + r.Width * i / corners, edge + i % 2 * inwards));
        return Shape.Make(b => b.AddPoly([.. teeth, new(r.Right, cut), new(r.Left, cut)], true));
    }

    /// <summary>
    /// Upright strokes 8 apart, beginning 8 inside the left edge and stopping before the right: a
    /// width of 40 gives strokes at 8, 16, 24 and 32.
    /// </summary>
    static void DrawCrimp(SKCanvas c, float left, float right, float top)
    {
        for (var x = left + 8; x < right; x += 8)
            c.DrawLine(x, top, x, top + 10, Ink.Line(SKColors.White.Fade(.4f), 2));
    }

    /// <summary>
    /// God has fixed colours and ignores the ink; the other looks use it for their main shape.
    /// </summary>
    static void DrawEmblem(SKCanvas c, SKPoint at, VisualRareType look, SKColor ink)
    {
        var (x, y) = (at.X, at.Y);
        if (look == VisualRareType.Seal)
        {
            c.Sticker(Shape.Scallop(x, y, 50, 50, 14), Ink.Fill(ink), 4, 2);
            Cast.Pukuri.Draw(c, x, y + 36, 76, rim: 3);
        }
        else if (look == VisualRareType.God)
        {
            c.DrawCircle(x, y, 54, Ink.Fill(Palette.Night));
            c.DrawCircle(x, y, 54, Ink.Line(Palette.Gold, 5));
            c.DrawPath(
                Shape.Svg("M-30 26L-38-16L-17 2L0-30L17 2L38-16L30 26Z").At(x, y),
                Ink.Down(new(0, y - 30, 0, y + 26), Rarity.SR.Foil())
            );
            c.DrawCircle(x, y + 10, 8, Ink.Fill(Palette.Coral));
        }
        else
        {
            // The silhouette of an unknown unit.
            c.DrawCircle(x, y, 55, Ink.Fill(SKColors.White.Fade(.9f)));
            c.DrawPath(Shape.Circle(x, y - 12, 29).Plus(Shape.Svg("M-30 42Q-26 12 0 12Q26 12 30 42Q0 58-30 42Z").At(x, y)), Ink.Fill(ink));
            c.Text("?", x, y - 12, 42, SKColors.White, SKTextAlign.Center);
        }
    }

    static void DrawLabel(SKCanvas c, SKRect r, VisualRareType look, SKColor ink)
    {
        c.DrawPath(Shape.Round(r, r.Height / 2), Ink.Fill(ink));
        // No stars are printed: a head may come in any foil, whatever its rarity.
        var label = look switch
        {
            VisualRareType.Seal => "シール",
            VisualRareType.God => "ヘッド",
            _ => "ユニット",
        };
        c.Text(label, r.MidX, r.MidY, 24, SKColors.White, SKTextAlign.Center);
    }
}
