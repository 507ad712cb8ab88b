using System.Globalization;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Reads the few tags that texts may contain: color, size and voffset. Any other tag, or one with an invalid value, stays in the text as it
/// was written.
/// </summary>
static class Markup
{
    /// <summary>How the characters from <paramref name="Start"/> on are drawn, up to the next span.</summary>
    public readonly record struct Span(int Start, SKColorF? Color, float Size, float Raise);

    // Softer than pure colours, which stand out too much and are hard to read on dark backgrounds.
    static readonly Dictionary<string, SKColorF> _colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["yellow"] = new(1, .78f, .27f),
        ["red"] = new(.94f, .28f, .35f),
        ["green"] = new(.2f, .7f, .54f),
        ["white"] = new(1, 1, 1),
    };

    /// <summary>Returns the text without its tags, and the spans that they define, in order.</summary>
    public static (string Text, List<Span> Spans) Read(string text, float size)
    {
        var spans = new List<Span> { new(0, null, size, 0) };
        if (!text.Contains('<'))
            return (text, spans);

        var plain = new System.Text.StringBuilder(text.Length);
        Stack<SKColorF?> colors = new([null]);
        Stack<float> sizes = new([size]);
        Stack<float> raises = new([0]);
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || !Obey(text.AsSpan(i + 1, end - i - 1)))
            {
                plain.Append(text[i]);
                continue;
            }
            i = end;
            var span = new Span(plain.Length, colors.Peek(), sizes.Peek(), raises.Peek());
            if (spans[^1].Start == span.Start)
                spans[^1] = span;
            else
                spans.Add(span);
        }
        return (plain.ToString(), spans);

        bool Obey(ReadOnlySpan<char> tag)
        {
            switch (tag)
            {
                case "/color":
                    return Close(colors);
                case "/size":
                    return Close(sizes);
                case "/voffset":
                    return Close(raises);
            }
            var equals = tag.IndexOf('=');
            if (equals < 0)
                return false;
            var value = tag[(equals + 1)..].Trim('"');
            return tag[..equals] switch
            {
                "color" => Color(value) is { } color && Open(colors, color),
                "size" => Length(value, sizes.Peek(), size) is { } length && length > 0 && Open(sizes, length),
                "voffset" => Length(value, 0, sizes.Peek()) is { } raise && Open(raises, raise),
                _ => false,
            };
        }
    }

    static bool Open<T>(Stack<T> stack, T value)
    {
        stack.Push(value);
        return true;
    }

    static bool Close<T>(Stack<T> stack)
    {
        if (stack.Count > 1)
            stack.Pop();
        return true;
    }

    static SKColorF? Color(ReadOnlySpan<char> value)
    {
        if (_colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var named))
            return named;
        if (
            value is not ['#', .. { Length: 6 or 8 } hex]
            || !uint.TryParse(hex, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)
        )
            return null;
        if (hex.Length == 6)
            bits = bits << 8 | 0xFF;
        return new SKColor((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
    }

    /// <summary>A length in units, or in per cent or "em" of the font size. A sign makes it relative to the current one.</summary>
    static float? Length(ReadOnlySpan<char> value, float present, float size)
    {
        var unit = 1f;
        if (value.EndsWith("%"))
        {
            value = value[..^1];
            unit = size / 100;
        }
        else if (value.EndsWith("em"))
        {
            value = value[..^2];
            unit = size;
        }
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number))
            return null;
        return Math.Clamp((value[0] is '+' or '-' ? present : 0) + number * unit, -2000, 2000);
    }
}
