/*
 * Draws the front and back of a seal around a centre and radius given in the caller's coordinates.
 * Both sides take their outline from the same method, so they match. The front then switches to
 * units of a hundredth of the radius for the foil and figure, while the back stays in the caller's
 * units throughout.
 */
namespace Tarvo.Art;

/// <summary>Draws seals: foil of their rarity, in the outline of their kind, with a figure on it.</summary>
public static class Seals
{
    /// <summary>
    /// The two drawn outlines reach about 97 units from the origin, so dividing by 96 brings them
    /// to just over r: with r = 48 the shield's tip lies 49 below the centre. Within this class,
    /// Shape means this method, hence Art.Shape for the path helpers. Special and undefined values
    /// share the last case.
    /// </summary>
    public static SKPath Shape(SealKind kind, float x, float y, float r) =>
        kind switch
        {
            SealKind.Attack => Art.Shape.Star(x, y, r * 1.08f, 10, .84f, .3f),
            SealKind.Defence => Art
                .Shape.Svg("M0-98C20-86 52-82 74-84Q86-84 86-70C92 10 60 70 0 98C-60 70-92 10-86-70Q-86-84-74-84C-52-82-20-86 0-98Z")
                .At(x, y, r / 96),
            SealKind.Recovery => Art.Shape.Scallop(x, y, r * .86f, r * .86f, 8),
            _ => Art
                .Shape.Svg(
                    "M0-97Q9-97 18-92L74-60Q84-54 84-42V42Q84 54 74 60L18 92Q0 102-18 92L-74 60Q-84 54-84 42V-42Q-84-54-74-60L-18-92Q-9-97 0-97Z"
                )
                .At(x, y, r / 96),
        };

    public static void Draw(SKCanvas c, float x, float y, float r, ArtSubject who)
    {
        c.Sticker(Shape(who.SealKind, x, y, r), Ink.Fill(White), r * .075f);
        c.Save();
        c.Translate(x, y);
        // From here 100 units equal r, which the fixed boxes in Dweller rely on. The sticker above
        // already includes x, y and r, so it must stay outside this transform.
        c.Scale(r / 100);
        Foils.Draw(c, who.SealKind, who.Rarity, who.Element.Hue());
        Dweller(c, who);
        c.Restore();
    }

    /// <summary>Draws the figure on a seal, full-length with its head over the edge, and the seal's motif in front of it.</summary>
    static void Dweller(SKCanvas c, ArtSubject who)
    {
        if (who.Being is Being.Thing)
        {
            who.Thing.PrintInside(c, new(-62, -66, 62, 58), 4);
            return;
        }
        var hasMotif = who.Motif.Length > 0;
        // A figure carries no weapon when a motif is shown; a creature is cut the same either way.
        var body = who.Being is Being.Creature ? who.Creature.Cut() : (who.Figure with { Armed = !hasMotif }).Cut();
        // With a motif, the box ends at 44 instead of 92, leaving the lower right for the motif.
        body.PrintInside(c, hasMotif ? new(-92, -110, 44, 58) : new(-92, -112, 92, 72), 7);
        if (hasMotif)
            who.Thing.PrintInside(c, new(-10, -18, 90, 82), 5);
    }

    /// <summary>Draws the paper behind the foil, with a cutting grid and the maker's mark.</summary>
    public static void DrawBack(SKCanvas c, float x, float y, float r, ArtSubject who)
    {
        var (shape, box) = (Shape(who.SealKind, x, y, r), Box(x - r, y - r, r * 2, r * 2));
        c.Sticker(shape, Ink.Down(box, Paper, Crease), r * .075f);
        c.Save();
        // Keeps the square grid within the outline; the Restore after the loop lifts the clip
        // before the stitching and text.
        c.ClipPath(shape, antialias: true);
        for (var i = -5; i <= 5; i++)
        {
            c.DrawLine(x + i * r * .2f, y - r, x + i * r * .2f, y + r, Ink.Line(Crease.Deep(.06f), r * .012f));
            c.DrawLine(x - r, y + i * r * .2f, x + r, y + i * r * .2f, Ink.Line(Crease.Deep(.06f), r * .012f));
        }
        c.Restore();
        c.DrawPath(Shape(who.SealKind, x, y, r * .88f), Ink.Stitch(Haze.Fade(.5f), r * .016f));
        c.DrawPath(Art.Shape.Star(x, y - r * .08f, r * .3f), Ink.Fill(who.Rarity.Hue().Fade(.75f)));
        // Shows the last four digits, padded with zeros: 123456 gives No.3456, and 42 gives
        // No.0042.
        c.Text($"No.{who.Seed % 10000:0000}", x, y + r * .42f, r * .14f, Quiet, Center);
    }

    internal static void Rays(SKCanvas c, float x, float y, float far, SKColor color, int count = 12) =>
        c.DrawPath(Art.Shape.Rays(new(x, y), far, count), Ink.Fill(color));
}
