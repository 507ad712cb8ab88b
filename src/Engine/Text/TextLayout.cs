using System.Text;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// A text broken into lines. All measures are available at once. The data for drawing is created at the first draw and cached, so that
/// drawing again costs one call per colour. Lines have the same height with every font, so that a screen looks the same on every machine.
/// </summary>
public sealed class TextLayout : IDisposable
{
    // From the baseline to the top and the bottom of the line, as fractions of the font size. They centre kanji in the line.
    const float Ascent = 1.02f;
    const float Descent = .28f;

    /// <summary>If a line would be less full than this, it is broken inside a phrase.</summary>
    const float LeastFill = .4f;

    /// <summary>How much fuller lines must be on the next try, if keeping phrases whole took too many lines.</summary>
    const float FillStep = .15f;

    /// <summary>No line gets as full as this, so it ends after the last character that fits.</summary>
    const float AnyLetter = 1.1f;

    /// <summary>A last line with no more characters than this looks lost, and takes over the phrase before it.</summary>
    const int Lost = 4;

    /// <summary>A line folded into two shrinks to this fraction or less, so that both fit where one was.</summary>
    const float FoldedSize = .72f;

    /// <summary>How long one half of a folded line may be, as a fraction of the whole, to fold it between two phrases.</summary>
    const float LongestHalf = .75f;

    /// <summary>A line isn't cut if it fits at this fraction of the least size.</summary>
    const float StillWhole = .8f;

    readonly record struct Cell(FontFace.Glyph Glyph, int Character, int Index, int Length, float Size, float Raise, SKColorF? Color)
    {
        public float Advance => Glyph.Advance * Size;
        public float X { get; init; }
    }

    readonly List<Cell> _cells = [];
    readonly List<(int First, int End, float BaseLine)> _rows = [];
    readonly List<TextLine> _lines = [];
    TextDrawing? _drawing;

    /// <param name="width">The width of the box: lines are wrapped or shrunk to it if the style says so.</param>
    public TextLayout(string text, TextStyle style, float width = float.PositiveInfinity)
    {
        Style = style;
        text = LineBreaking.Joined(text);
        (Text, var spans) = style.Markup ? Markup.Read(text, style.Size) : (text, [new(0, null, style.Size, 0)]);
        Measure(spans);
        SetLines(style.Wrap ? Math.Max(width, 1) : float.PositiveInfinity);
        if (style.Shrink && Width + style.RimSize > width && width > 0)
            FitInto(width);
    }

    public TextStyle Style { get; }

    /// <summary>The characters shown, without tags.</summary>
    public string Text { get; }

    public IReadOnlyList<TextLine> Lines => _lines;
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The factor by which the text was shrunk, 0 to 1.</summary>
    public float Shrunk { get; private set; } = 1;

    /// <summary>Whether the end was cut off, since the whole text would have been too small to read.</summary>
    public bool IsCut { get; private set; }

    /// <summary>The characters of a line, without the break that ends it.</summary>
    public string LineText(int line) => Text.Substring(_lines[line].FirstCharacter, _lines[line].CharacterCount).TrimEnd('\r', '\n');

    /// <summary>The distance of a character from the start of its line, for carets. The text's length gives the end.</summary>
    public float OffsetOf(int character)
    {
        foreach (var cell in _cells)
            if (cell.Index >= character)
                return cell.X;
        return _cells.Count > 0 ? _cells[^1].X + _cells[^1].Advance : 0;
    }

    /// <summary>Draws the text into a box. <paramref name="color"/> replaces the style's colour, except for tagged words.</summary>
    /// <param name="shown">How many characters are visible. A fraction fades in the next one.</param>
    public void Draw(SKCanvas canvas, SKRect box, SKColorF? color = null, float opacity = 1, float shown = float.PositiveInfinity)
    {
        if (_cells.Count == 0 || opacity <= 0)
            return;
        _drawing ??= CreateDrawing();
        var x =
            Has(TextAlign.Center) ? box.MidX
            : Has(TextAlign.Right) ? box.Right
            : box.Left;
        var y =
            Has(TextAlign.Ink) ? box.MidY - _drawing.InkMiddle
            : Has(TextAlign.Middle) ? box.MidY - Height / 2
            : Has(TextAlign.Bottom) ? box.Bottom - Height
            : box.Top;
        if (Style.Plate is { } plate)
            DrawPlate(
                canvas,
                SKRect.Create(x + StartOf(_lines[0] with { Width = Width }), y, Width, Height),
                plate,
                opacity * (color?.Alpha ?? 1)
            );
        if (shown >= Text.Length)
            _drawing.Draw(canvas, x, y, color ?? Style.Color, opacity);
        else
            DrawFirst(canvas, x, y, color ?? Style.Color, opacity, shown);
    }

    void DrawPlate(SKCanvas canvas, SKRect text, SKColorF plate, float opacity)
    {
        text.Inflate(Style.RimSize * Shrunk / 2, 0);
        canvas.DrawRoundRect(text, text.Height / 2, text.Height / 2, PictureInk.ForPlain(plate, opacity, GrayOut.Off));
    }

    void DrawFirst(SKCanvas canvas, float x, float y, SKColorF color, float opacity, float shown)
    {
        var whole = (int)shown;
        foreach (var line in _lines)
        {
            if (line.FirstCharacter >= shown)
                break;
            float EdgeAt(int character) => character > line.LastCharacter ? line.Width + Style.Size : OffsetOf(character);
            var (start, edge) = (x + StartOf(line), EdgeAt(whole));
            Part(line, start - Style.Size, start + edge, opacity);
            if (whole <= line.LastCharacter)
                Part(line, start + edge, start + EdgeAt(whole + 1), opacity * (shown - whole));
        }

        void Part(TextLine line, float left, float right, float strength)
        {
            if (right <= left || strength <= 0)
                return;
            canvas.Save();
            canvas.ClipRect(new SKRect(left, y + line.Top, right, y + line.Top + line.Height));
            _drawing!.Draw(canvas, x, y, color, strength);
            canvas.Restore();
        }
    }

    /// <summary>The start of a line, relative to the side to which the lines are aligned.</summary>
    float StartOf(TextLine line) =>
        Has(TextAlign.Center) ? -line.Width / 2
        : Has(TextAlign.Right) ? -line.Width
        : 0;

    public void Dispose()
    {
        _drawing?.Dispose();
        _drawing = null;
    }

    void Measure(List<Markup.Span> spans)
    {
        var next = 0;
        var span = spans[0];
        _cells.Capacity = Text.Length;
        for (var i = 0; i < Text.Length; )
        {
            while (next < spans.Count && spans[next].Start <= i)
                span = spans[next++];
            Rune.DecodeFromUtf16(Text.AsSpan(i), out var rune, out var length);
            var glyph = rune.Value is '\n' or '\r' ? default : Style.Font.Find(rune.Value);
            _cells.Add(new Cell(glyph, rune.Value, i, length, span.Size, span.Raise, span.Color));
            i += length;
        }
    }

    void SetLines(float width)
    {
        var first = 0;
        while (first < _cells.Count)
            foreach (var end in EndsOfParagraph(first, width))
            {
                AddLine(first, end);
                first = end;
            }
        if (_cells.Count == 0 || _cells[^1].Character == '\n')
            AddLine(first, first);
    }

    /// <summary>Keeps phrases whole only if that takes no extra line, since boxes are designed for a number of lines.</summary>
    List<int> EndsOfParagraph(int first, float width)
    {
        var ends = FindEnds(first, width, AnyLetter);
        if (ends.Count == 1)
            return ends;
        for (var fill = LeastFill; fill < 1; fill += FillStep)
            if (FindEnds(first, width, fill) is var phrased && phrased.Count == ends.Count)
                return WithFullerEnd(first, phrased, width);
        return WithFullerEnd(first, ends, width);
    }

    List<int> WithFullerEnd(int first, List<int> ends, float width)
    {
        var (last, end) = (ends[^2], ends[^1]);
        if (ends.Count > 2)
            first = ends[^3];
        if (_cells[last..end].Count(static cell => cell.Character != '\n') > Lost)
            return ends;
        float WidthOf(int from, int to) => _cells[from..to].Sum(static cell => cell.Advance);
        for (var i = last - 1; i > first + Lost && WidthOf(i, end) <= width; i--)
            if (LineBreaking.MayBreak(_cells[i - 1].Character, _cells[i].Character) && BeginsPhrase(i))
            {
                ends[^2] = i;
                break;
            }
        return ends;
    }

    /// <summary>Finds the ends of all lines up to the next line break or the end of the text.</summary>
    List<int> FindEnds(int first, float width, float leastFill)
    {
        List<int> ends = [];
        do
        {
            first = FindEnd(first, width, leastFill);
            ends.Add(first);
        } while (first < _cells.Count && _cells[first - 1].Character != '\n');
        return ends;
    }

    /// <summary>Returns the first cell of the next line. Spaces may extend beyond the edge. A word longer than a line is broken.</summary>
    int FindEnd(int first, float width, float leastFill)
    {
        var x = 0f;
        var (lastBreak, lastPhrase) = (first, first);
        for (var i = first; i < _cells.Count; i++)
        {
            var cell = _cells[i];
            if (cell.Character == '\n')
                return i + 1;
            if (i > first && LineBreaking.MayBreak(_cells[i - 1].Character, cell.Character))
            {
                lastBreak = i;
                if (x >= width * leastFill && BeginsPhrase(i))
                    lastPhrase = i;
            }
            x += cell.Advance;
            if (x > width + .5f && i > first && !LineBreaking.IsSpace(cell.Character))
                return lastPhrase > first ? lastPhrase
                    : lastBreak > first ? lastBreak
                    : i;
        }
        return _cells.Count;
    }

    void AddLine(int first, int end)
    {
        var (x, width) = (0f, 0f);
        var (ascent, descent) = (0f, 0f);
        for (var i = first; i < end; i++)
        {
            var cell = _cells[i];
            _cells[i] = cell with { X = x };
            x += cell.Advance;
            if (cell.Character != '\n' && !LineBreaking.IsSpace(cell.Character))
                width = x;
            ascent = Math.Max(ascent, cell.Size * Ascent + cell.Raise);
            descent = Math.Max(descent, cell.Size * Descent - cell.Raise);
        }
        if (first == end)
            (ascent, descent) = (Style.Size * Ascent, Style.Size * Descent);
        var top = _lines.Count == 0 ? 0 : Height + Style.LineSpacing / 100 * Style.Size;
        var from = first < _cells.Count ? _cells[first].Index : Text.Length;
        var to = end < _cells.Count ? _cells[end].Index : Text.Length;
        _lines.Add(new TextLine(from, to - 1, width, top, ascent + descent));
        _rows.Add((first, end, top + ascent));
        Width = Math.Max(Width, width);
        Height = top + ascent + descent;
    }

    void FitInto(float width)
    {
        var by = width / (Width + Style.RimSize);
        var size = Style.Size * by;
        if (_lines.Count > 1 || IsNumber || size >= Style.Least)
            Scale(by);
        else if (Style.Folds)
            Scale(Fold(width));
        else if (size >= Style.Least * StillWhole)
            Scale(by);
        else
            Scale(Cut(width, Math.Min(1, Style.Least / Style.Size)));
    }

    bool IsNumber => Text.Count(char.IsLetter) <= Text.Length / 2;

    /// <summary>Splits the only line into two of about equal length, and returns how much smaller they have to be.</summary>
    float Fold(float width)
    {
        var half = Width / 2;
        while (half < Width * LongestHalf && !PartsPhrases(FindEnds(0, half, LeastFill)))
            half *= 1.05f;
        while (FindEnds(0, half, LeastFill).Count > 2)
            half *= 1.05f;
        StartAgain();
        SetLines(half);
        return Math.Min(Math.Max(FoldedSize, Style.Least / Style.Size), width / (Width + Style.RimSize));
    }

    bool PartsPhrases(List<int> ends) => ends.Count == 2 && BeginsPhrase(ends[0]);

    bool BeginsPhrase(int cell) =>
        Phrases.Begins(_cells[cell - 1].Character, _cells[cell].Character, cell + 1 < _cells.Count ? _cells[cell + 1].Character : 0);

    /// <summary>Cuts the only line to what fits at this scale, and adds "…".</summary>
    float Cut(float width, float by)
    {
        var last = _cells[^1];
        var dots = last with { Glyph = Style.Font.Find('…'), Character = '…' };
        var room = width / by - Style.RimSize - dots.Advance;
        var kept = _cells.FindIndex(cell => cell.X + cell.Advance > room);
        _cells.RemoveRange(kept, _cells.Count - kept);
        _cells.Add(dots);
        StartAgain();
        AddLine(0, _cells.Count);
        IsCut = true;
        return by;
    }

    void StartAgain()
    {
        _lines.Clear();
        _rows.Clear();
        (Width, Height) = (0, 0);
    }

    /// <summary>All measures are proportional to the font size, so a smaller text needs no second layout.</summary>
    void Scale(float by)
    {
        for (var i = 0; i < _cells.Count; i++)
            _cells[i] = _cells[i] with { Size = _cells[i].Size * by, Raise = _cells[i].Raise * by, X = _cells[i].X * by };
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            _lines[i] = line with { Width = line.Width * by, Top = line.Top * by, Height = line.Height * by };
            _rows[i] = _rows[i] with { BaseLine = _rows[i].BaseLine * by };
        }
        (Width, Height, Shrunk) = (Width * by, Height * by, by);
    }

    // Not HasFlag: unoptimised code would allocate for it at each draw.
    bool Has(TextAlign side) => (Style.Align & side) != 0;

    TextDrawing CreateDrawing()
    {
        var drawing = new TextDrawing(Style, Style.Size * Shrunk);
        for (var row = 0; row < _rows.Count; row++)
        {
            var (first, end, baseLine) = _rows[row];
            var line = _lines[row];
            var start = StartOf(line);
            drawing.StartLine(new SKRect(start, line.Top, start + line.Width, line.Top + line.Height));
            for (var i = first; i < end; i++)
            {
                var cell = _cells[i];
                if (cell.Glyph.Typeface is { } && !LineBreaking.IsSpace(cell.Character))
                    drawing.Add(cell.Glyph, cell.Size, cell.Color, new SKPoint(start + cell.X, baseLine - cell.Raise));
            }
        }
        drawing.Finish();
        return drawing;
    }
}
