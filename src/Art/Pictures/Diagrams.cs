/*
 * Lays out a tips page on squared paper, with the diagram in the upper part and the caption in a
 * dark band below. Page splits the subject's Diagram at its spaces and picks a layout by the first
 * word or words: Row, Ring, or the wheels of elements. Row and Ring pass each word to Labelled,
 * which handles piles and labels and leaves the drawing to DiagramThings. Between and Arrow make
 * the arrows in rings and wheels. All measures suit a page of 1280 by 720.
 */
using System.Globalization;

namespace Tarvo.Art;

/// <summary>
/// Tips pages: a diagram above a caption. A diagram is a line of things, "word" or "word:label", with "+", "&gt;" or "=" between them;
/// "word*3" is a pile of three. The line "elements" is the wheel of elements, "triangle" its three main ones, and in a line that starts
/// with "ring", each of three things beats the next.
/// </summary>
static class Diagrams
{
    const float CaptionSize = 40;
    const int CaptionLetters = 28;

    public static void Page(SKCanvas c, SKRect r, ArtSubject who)
    {
        c.DrawRect(r, Ink.Fill(Paper));
        using var rule = Ink.Line(Crease.Fade(.7f), 2);
        // One counter serves both directions and runs up to the width, so the last horizontal
        // lines fall below the page and aren't seen.
        for (var at = 40; at < r.Width; at += 40)
        {
            c.DrawLine(at, r.Top, at, r.Bottom, rule);
            c.DrawLine(r.Left, at, r.Right, at, rule);
        }
        var caption = new SKRect(r.Left, r.Bottom - 170, r.Right, r.Bottom);
        var view = new SKRect(r.Left + 48, r.Top + 32, r.Right - 48, caption.Top - 24);
        // A diagram without words gets a default. "elements" and "triangle" count only if they
        // stand alone; with more words after them, the line is read as a row of things. Two spaces
        // in a row would make an empty word.
        switch ((who.Diagram.Length > 0 ? who.Diagram : "pukuri + idea").Split(' '))
        {
            case ["elements"]:
                Triangle(c, view, view.Left + 310);
                Square(c, view, view.Right - 310);
                break;
            case ["triangle"]:
                Triangle(c, view, view.MidX);
                break;
            case ["ring", .. var three]:
                Ring(c, view, three);
                break;
            case var line:
                Row(c, view, line);
                break;
        }
        // The band comes after the diagram and covers whatever reaches down into it.
        c.DrawRect(caption, Ink.Fill(Plum));
        var lines = Wrapped(who.Hint());
        foreach (var (row, line) in lines.Index())
            c.Text(line, r.MidX, caption.MidY + (row - (lines.Length - 1) / 2f) * 58, CaptionSize, White, Center, max: r.Width - 64);
    }

    /// <summary>Breaks a long caption near its middle: if possible after a sentence, else after a comma.</summary>
    static string[] Wrapped(string text)
    {
        if (text.Length <= CaptionLetters)
            return [text];
        // Each possible break has a cost, and the lowest wins: the distance from the middle, 100
        // if a part is longer than 28, and 0, 8 or 50 for the character before the break. In a
        // text of 40, a full stop after 14 costs 6 and a comma after 20 costs 8, so the sentence
        // wins. A full stop after 10 would leave a part of 30 and cost 110. There are never more
        // than two lines; Page squeezes those that are still too wide.
        var at = Enumerable
            .Range(1, text.Length - 1)
            .MinBy(i =>
                Math.Abs(i - text.Length / 2)
                + (Math.Max(i, text.Length - i) > CaptionLetters ? 100 : 0)
                + text[i - 1] switch
                {
                    '。' => 0,
                    '、' => 8,
                    _ => 50,
                }
            );
        return [text[..at], text[at..]];
    }

    static bool IsJoint(string word) => word is "+" or ">" or "=";

    static void Row(SKCanvas c, SKRect r, string[] words)
    {
        const float joint = 92;
        var joints = words.Count(IsJoint);
        // Joints have a fixed width, and the things share the rest, up to 400 each. In a view 1184
        // wide, three things and two joints give (1184 - 184) / 3 = 333 each and fill it; two
        // things and one joint stop at 400 and are centred at a total of 892.
        var wide = Math.Min(400, (r.Width - joints * joint) / (words.Length - joints));
        var x = r.MidX - (wide * (words.Length - joints) + joints * joint) / 2;
        // The row sits a little above the middle, because labels hang below the things.
        var y = r.MidY - 24;
        foreach (var word in words)
        {
            var room = IsJoint(word) ? joint : wide;
            if (word is ">")
                Arrow(c, new(x + 14, y), new(x + room - 14, y), Coral);
            else if (word is "+")
                Sign.Draw(c, Sign.Plus, x + room / 2, y, 60, Haze);
            else if (word is "=")
                Sign.Draw(c, Sign.Link, x + room / 2, y, 76, GoldDeep);
            else
                Labelled(c, word, new(x + room / 2, y), Math.Min(340, wide - 16));
            x += room;
        }
    }

    /// <summary>
    /// Takes exactly three words, as there are three corners; a fourth would be out of range. The
    /// corners run clockwise from the top, and the last arrow leads back to the first.
    /// </summary>
    static void Ring(SKCanvas c, SKRect r, string[] three)
    {
        SKPoint[] corners = [new(r.MidX, r.Top + 104), new(r.MidX + 380, r.Bottom - 140), new(r.MidX - 380, r.Bottom - 140)];
        foreach (var (i, word) in three.Index())
        {
            Between(c, corners[i], corners[(i + 1) % 3], 140, Coral);
            Labelled(c, word, corners[i], 200);
        }
    }

    static void Triangle(SKCanvas c, SKRect r, float x) =>
        Wheel(
            c,
            (Element.Red, new(x, r.Top + 100)),
            (Element.Green, new(x + 200, r.Bottom - 100)),
            (Element.Blue, new(x - 200, r.Bottom - 100))
        );

    static void Square(SKCanvas c, SKRect r, float x) =>
        Wheel(
            c,
            (Element.Yellow, new(x - 170, r.Top + 100)),
            (Element.Black, new(x + 170, r.Top + 100)),
            (Element.White, new(x + 170, r.Bottom - 100)),
            (Element.Purple, new(x - 170, r.Bottom - 100))
        );

    /// <summary>Each element beats the next.</summary>
    static void Wheel(SKCanvas c, params (Element Element, SKPoint At)[] wheel)
    {
        foreach (var (i, (element, at)) in wheel.Index())
        {
            // The arrow has the colour of the element that wins, and the remainder closes the
            // circle from the last element to the first.
            Between(c, at, wheel[(i + 1) % wheel.Length].At, 112, element.Hue().Deep(.15f));
            c.Mark(element, at.X, at.Y, 76);
        }
    }

    /// <summary>
    /// Reads "word*count:label", where count and label may be missing. A count that isn't a whole
    /// number throws.
    /// </summary>
    static void Labelled(SKCanvas c, string word, SKPoint at, float size)
    {
        var parts = word.Split(':');
        var heap = parts[0].Split('*');
        var count = heap.Length > 1 ? int.Parse(heap[1], CultureInfo.InvariantCulture) : 1;
        var each =
            size
            * (
                count == 1 ? 1
                : count > 3 ? .46f
                : .6f
            );
        for (var i = 0; i < count; i++)
        {
            // The pile is spread on a circle, clockwise from the top. With three in a size of 200,
            // each is 120 wide and lies 48 from the centre. Two are turned by one radian, so that
            // they lie at the upper left and lower right instead of one above the other. A single
            // thing has the full size and thus a distance of 0.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count + (count == 2 ? -1 : 0));
            var far = (size - each) * .6f;
            DiagramThings.Draw(c, heap[0], SKRect.Create(at.X + sin * far, at.Y - cos * far, 0, 0).Grow(each / 2));
        }
        if (parts.Length == 1)
            return;
        // The label is at most as wide as the thing, and longer text is squeezed to fit.
        var (y, wide) = (at.Y + size / 2 + (size > 200 ? 32 : 26), Math.Min(Print.Width(parts[1], 32), size));
        c.DrawPath(Shape.Round(Box(at.X - wide / 2 - 18, y - 26, wide + 36, 52), 26), Ink.Fill(Dusk));
        c.Text(parts[1], at.X, y, 32, White, Center, max: wide);
    }

    /// <summary>
    /// Leaves the clearance free at both ends, so that the arrow doesn't touch the things. The
    /// points must lie more than twice that far apart, or the arrow would turn round: in a ring on
    /// a full page, the upper corners are 455 apart, which leaves 175.
    /// </summary>
    static void Between(SKCanvas c, SKPoint from, SKPoint to, float clear, SKColor color)
    {
        var way = SKPoint.Normalize(to - from);
        var gap = new SKPoint(way.X * clear, way.Y * clear);
        Arrow(c, from + gap, to - gap, color);
    }

    /// <summary>
    /// Moves the origin to the target and turns the canvas, so that shaft and head can be drawn
    /// along one axis. The head reaches back to -34 and the shaft ends at -24, so they overlap. The
    /// shaft needs a length above 32: between two things in a row it is 64, which leaves 32 of
    /// shaft.
    /// </summary>
    internal static void Arrow(SKCanvas c, SKPoint from, SKPoint to, SKColor color)
    {
        var length = SKPoint.Distance(from, to);
        c.Save();
        c.Translate(to);
        c.RotateRadians(MathF.Atan2(to.Y - from.Y, to.X - from.X));
        c.DrawLine(-length + 8, 0, -24, 0, Ink.Line(color, 18));
        c.DrawPath(Shape.Svg("M2 0L-34-26V26Z"), Ink.Fill(color));
        c.Restore();
    }
}
