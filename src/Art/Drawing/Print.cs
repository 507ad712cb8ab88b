namespace Tarvo.Art;

public static class Print
{
    // The first of these Japanese fonts that is installed. The rounded one looks best.
    static readonly SKTypeface _face = new[]
    {
        "M PLUS Rounded 1c",
        "Noto Sans CJK JP",
        "Noto Sans JP",
        "IPAexGothic",
        "Hiragino Sans",
        "Yu Gothic UI",
        "Yu Gothic",
        "Meiryo",
    }
        .Select(n => SKFontManager.Default.MatchFamily(n, SKFontStyle.Bold))
        .FirstOrDefault(f => f is not null)
        ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, ["ja"], 'あ');

    /// <summary>The font's family name. Pictures with text look different with another font.</summary>
    public static string? Family => _face?.FamilyName;

    public static float Width(string s, float size) => new SKFont(_face, size).MeasureText(s);

    /// <summary>Draws a line of text, vertically centred on y. It shrinks if it would be wider than <paramref name="max"/>.</summary>
    public static void Text(
        this SKCanvas c,
        string s,
        float x,
        float y,
        float size,
        SKColor color,
        SKTextAlign align = SKTextAlign.Left,
        SKColor? rim = null,
        float width = 0,
        float max = 9999
    )
    {
        size *= Math.Min(1, max / Width(s, size));
        var f = new SKFont(_face, size) { Subpixel = true };
        y += size * .37f;
        if (rim is { } r)
            c.DrawText(s, x, y, align, f, Ink.Line(r, width > 0 ? width : size * .22f));
        if (size >= 34)
            c.DrawText(s, x, y, align, f, Ink.Line(color, size * .02f)); // large text is a little bolder and rounder
        c.DrawText(s, x, y, align, f, Ink.Fill(color));
    }

    /// <summary>Draws large letters as slightly tilted stickers, for the title and for special moments.</summary>
    public static void Letters(this SKCanvas c, string s, float x, float y, float size, float tilt = 5, params SKColor[] colors)
    {
        if (colors.Length == 0)
            colors = [Coral, Gold, Mint, new(0xFF6CB8FF), new(0xFFB98AF2), new(0xFFFF9EC4)];
        var f = new SKFont(_face, size);
        var gap = size * .04f;
        x -= (f.MeasureText(s) + gap * (s.Length - 1)) / 2;
        for (var i = 0; i < s.Length; i++)
        {
            var w = f.MeasureText(s[i..(i + 1)]);
            c.Save();
            c.Translate(x + w / 2, y + (i % 2 * 2 - 1) * size * .03f);
            c.RotateDegrees(tilt * (i % 2 * 2 - 1));
            using var letter = f.GetTextPath(s[i..(i + 1)], new SKPoint(-w / 2, size * .37f));
            var rim = Ink.Line(White, size * .24f);
            rim.ImageFilter = Ink.DropShadow(size * .04f, 6);
            var color = colors[i % colors.Length];
            c.DrawPath(letter, rim);
            c.DrawPath(letter, Ink.Line(color.Deep(.45f), size * .055f));
            c.DrawPath(letter, Ink.Line(color, size * .015f));
            c.DrawPath(letter, Ink.Down(new(0, -size * .5f, 0, size * .5f), color.Light(.35f), color));
            c.Restore();
            x += w + gap;
        }
    }
}
