/*
 * Turns a description of four words into the look of a name, and paints that look. Of parses the
 * words, and a caller such as Posters puts its own default in place of null. Write fits the text
 * to the room and then branches on the lettering: Tumble for separate letters, two skewed layers,
 * or text on a shape from Ground. DrawEmblem works on its own, from the same colours.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>
/// The look of a fair's or a gacha's name, in four words: emblem, two colours and lettering, as in "lantern scarlet gold plaque".
/// </summary>
public sealed record Livery(string Emblem, SKColor Deep, SKColor Bright, Livery.Hand Lettering)
{
    /// <summary>
    /// Of parses these names from the words, ignoring case, so renaming one breaks the descriptions
    /// that use it.
    /// </summary>
    public enum Hand
    {
        /// <summary>Each letter a sticker of its own, tilted this way and that.</summary>
        Askew,
        Plaque,
        Ribbon,
        Brush,
        Leaning,
    }

    /// <summary>
    /// Unlike the lettering, a colour must match its key exactly; an unknown one throws
    /// KeyNotFoundException.
    /// </summary>
    static readonly Dictionary<string, SKColor> _colours = new()
    {
        ["scarlet"] = Scarlet,
        ["wine"] = Wine,
        ["orange"] = Orange,
        ["brown"] = Wood,
        ["gold"] = Gold,
        ["lemon"] = Lemon,
        ["lime"] = Lime,
        ["green"] = Leaf,
        ["teal"] = MintDeep,
        ["aqua"] = Aqua,
        ["indigo"] = Indigo,
        ["violet"] = Violet,
        ["lilac"] = Lilac,
        ["rose"] = Rose,
        ["ink"] = Sumi,
        ["paper"] = Paper,
    };

    /// <summary>Returns null if there are no words.</summary>
    public static Livery? Of(string words) =>
        words.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [] => null,
            [var emblem, var deep, var bright, var hand] => new(emblem, _colours[deep], _colours[bright], Enum.Parse<Hand>(hand, true)),
            _ => throw new FormatException($"\"{words}\" is not an emblem, two colours and a lettering."),
        };

    public void DrawEmblem(SKCanvas c, float x, float y, float radius)
    {
        c.Sticker(Shape.Scallop(x, y, radius * .9f, radius * .9f, 14), Ink.Fill(Deep), radius * .08f, 3);
        c.DrawCircle(x, y, radius * .78f, Ink.Fill(Bright.Light(.55f)));
        Motifs.Of(Emblem).Draw(c, x, y, radius / 68, rim: 0);
    }

    /// <summary>Writes a line of text, as large as fits.</summary>
    public void Write(SKCanvas c, string text, SKRect room)
    {
        var margin = room.Height * (Lettering is Hand.Askew or Hand.Leaning ? .16f : .36f);
        // The width at size 100 is scaled to the room, with 4% to spare. For a plaque in a room of
        // 600 by 128, the margin is 46; text measuring 700 gets min(87, 50784 / 728), about 70.
        var size = Math.Min(room.Height * .68f, 100 * (room.Width - 2 * margin) / (Print.Width(text, 100) * 1.04f));
        // The band grows from the centre to hug the text. Its height is 1.44 times the size, so
        // even the largest text, at .68 of the room, stays inside at .98.
        var band = SKRect.Create(room.MidX, room.MidY, 0, 0);
        band.Inflate(Print.Width(text, size) / 2 + margin, size * .72f);
        c.Save();
        switch (Lettering)
        {
            case Hand.Askew:
                Tumble(c, text, room.MidX, room.MidY, size);
                break;
            case Hand.Leaning:
                // The origin moves to the centre first, because a skew about the canvas's corner
                // would also push the text sideways.
                c.Translate(room.MidX, room.MidY);
                c.Skew(-.2f, 0);
                c.Text(text, 0, size * .03f, size, White, Center, White, size * .4f);
                c.Text(text, 0, 0, size, Bright, Center, Deep.Deep(.3f), size * .24f);
                break;
            default:
                c.Sticker(Ground(band), Ink.Down(band, Deep, Deep.Deep(.35f)), size * .07f, 3);
                if (Lettering is Hand.Plaque)
                    c.DrawPath(Shape.Round(band.Grow(-size * .1f), size * .1f), Ink.Line(Bright, size * .035f));
                c.Text(text, room.MidX, room.MidY, size, Bright.Light(.3f), Center, Deep.Deep(.55f), size * .12f);
                break;
        }
        c.Restore();
    }

    void Tumble(SKCanvas c, string text, float middle, float y, float size)
    {
        // A full pass of wide white rims comes first, so that no white rim covers a neighbouring
        // letter.
        foreach (var (rim, width) in new[] { (White, .38f), (Deep.Deep(.4f), .22f) })
        {
            var x = middle - Print.Width(text, size) / 2;
            foreach (var (i, letter) in text.Select(char.ToString).Index())
            {
                // Even letters get side -1: turned left, raised and bright. Odd ones get 1: turned
                // right, lowered and white.
                var (wide, side) = (Print.Width(letter, size), i % 2 * 2 - 1);
                c.Save();
                c.RotateDegrees(7 * side, x + wide / 2, y);
                c.Text(letter, x, y + side * size * .05f, size, side < 0 ? Bright : White, rim: rim, width: size * width);
                c.Restore();
                x += wide;
            }
        }
    }

    SKPath Ground(SKRect band) =>
        Lettering switch
        {
            Hand.Ribbon => Stretched("M0 0H100L95 50L100 100H0L5 50Z", band),
            Hand.Brush => Stretched("M0 22C20-4 70 2 100-4L96 22L100 40L95 60L99 84C70 104 30 94 2 106L5 76L0 60L4 42Z", band),
            _ => Shape.Round(band, band.Height * .14f),
        };

    /// <summary>
    /// Each axis scales by itself: on a band 400 wide, the ribbon's notch of 5 becomes 20, whatever
    /// the height.
    /// </summary>
    static SKPath Stretched(string inHundred, SKRect r) =>
        Shape.Svg(inHundred).Moved(SKMatrix.CreateScaleTranslation(r.Width / 100, r.Height / 100, r.Left, r.Top));
}
