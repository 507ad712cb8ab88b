/*
 * Collects placed glyphs into Skia text blobs, so that a finished text can be drawn again without
 * placing them anew. For each line, TextLayout calls StartLine and then Add for its glyphs; Finish
 * comes once after the last line, and Draw after that. Glyphs wait in two parallel lists until the
 * block, font or size changes, when Flush writes them to the current block as one run.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// The glyphs of a laid-out text, ready to draw: one block per colour, or per line if there is a gradient. Positions are relative to the
/// side of the box to which the lines are aligned.
/// </summary>
sealed class TextDrawing(TextStyle style, float size) : IDisposable
{
    /// <summary>A block with a gradient has its own paint.</summary>
    sealed class Block(SKColorF? color, SKPaint? gradient)
    {
        public readonly SKColorF? Color = color;
        public readonly SKPaint? Gradient = gradient;
        public readonly SKTextBlobBuilder Builder = new();
        public SKTextBlob? Letters;
    }

    /// <summary>
    /// Draw changes these paints, so each thread has its own. An initializer would run on one
    /// thread only, so Draw creates them when missing.
    /// </summary>
    [ThreadStatic]
    static SKPaint? _fill;

    [ThreadStatic]
    static SKPaint? _rim;

    readonly List<Block> _blocks = [];
    readonly List<ushort> _glyphs = [];
    readonly List<SKPoint> _places = [];
    Block? _block;
    SKTypeface? _typeface;
    float _size;
    SKPaint? _gradient;
    /// <summary>
    /// The ink bounds start inside out: the first glyph replaces both, and InkMiddle can tell if
    /// there was none.
    /// </summary>
    float _inkTop = float.MaxValue;
    float _inkBottom = float.MinValue;

    /// <summary>The middle of the visible glyphs, measured from the top of the text.</summary>
    public float InkMiddle => _inkTop > _inkBottom ? 0 : (_inkTop + _inkBottom) / 2;

    public void StartLine(SKRect line)
    {
        if (style.Gradient is not { } gradient || line.Width <= 0)
            return;
        // Waiting glyphs belong to the line before, and Flush needs their block, so this must come
        // before the block is cleared.
        Flush();
        _block = null;
        using var shader = CreateShader(gradient, line);
        _gradient = NewFill();
        _gradient.Shader = shader;
    }

    public void Add(FontFace.Glyph glyph, float letterSize, SKColorF? color, SKPoint place)
    {
        var gradient = color is null ? _gradient : null;
        if (_block is null || _block.Color != color || _block.Gradient != gradient)
        {
            Flush();
            // Returns to an earlier block if one matches: plain, red, plain gives two blocks, not
            // three.
            _block = _blocks.Find(b => b.Color == color && b.Gradient == gradient);
            if (_block is null)
                _blocks.Add(_block = new Block(color, gradient));
        }
        if (_typeface != glyph.Typeface || _size != letterSize)
            Flush();
        (_typeface, _size) = (glyph.Typeface, letterSize);
        _glyphs.Add(glyph.Id);
        _places.Add(place);
        // Y grows downwards, so Top is negative above the baseline: with a baseline at 40, a size
        // of 20 and a Top of -0.8, the ink starts at 24.
        _inkTop = Math.Min(_inkTop, place.Y + glyph.Top * letterSize);
        _inkBottom = Math.Max(_inkBottom, place.Y + glyph.Bottom * letterSize);
    }

    public void Finish()
    {
        Flush();
        foreach (var block in _blocks)
        {
            block.Letters = block.Builder.Build();
            block.Builder.Dispose();
        }
        _block = null;
    }

    public void Draw(SKCanvas canvas, float x, float y, SKColorF color, float opacity)
    {
        // The rims of all blocks come before any fill, or one block's rim would cover another's
        // letters. The stroke is centred on the outline: size 50 and RimWidth 0.2 make it 10 wide,
        // with 5 outside the letter.
        if (style.RimColor is { } rimColor && style.RimWidth > 0)
        {
            _rim ??= new SKPaint
            {
                IsAntialias = true,
                IsStroke = true,
                StrokeJoin = SKStrokeJoin.Round,
            };
            _rim.StrokeWidth = size * style.RimWidth;
            _rim.ColorF = rimColor.WithAlpha(rimColor.Alpha * color.Alpha * opacity);
            foreach (var block in _blocks)
                if (block.Letters is { } letters)
                    canvas.DrawText(letters, x, y, _rim);
        }

        _fill ??= NewFill();
        foreach (var block in _blocks)
        {
            if (block.Letters is not { } letters)
                continue;
            // A tagged word keeps its own colour but takes on the text's alpha, so that it fades
            // with the rest.
            var own = block.Color is { } tagged ? tagged.WithAlpha(tagged.Alpha * color.Alpha) : color;
            var paint = block.Gradient ?? _fill;
            paint.Style = style.Swell > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            paint.StrokeWidth = size * style.Swell;
            // On a paint with a shader, Skia uses only the alpha of this colour; CreateShader has
            // already fixed the gradient's hues.
            paint.ColorF = own.WithAlpha(own.Alpha * opacity);
            // A gradient is fixed to the text's origin, so move the canvas instead of the text.
            canvas.Translate(x, y);
            canvas.DrawText(letters, 0, 0, paint);
            canvas.Translate(-x, -y);
        }
    }

    public void Dispose()
    {
        foreach (var block in _blocks)
        {
            block.Letters?.Dispose();
            block.Gradient?.Dispose();
        }
        _blocks.Clear();
    }

    static SKPaint NewFill() => new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    void Flush()
    {
        if (_glyphs.Count == 0)
            return;
        using var font = FontFace.Pen(_typeface!, _size);
        _block!.Builder.AddPositionedRun(CollectionsMarshal.AsSpan(_glyphs), font, CollectionsMarshal.AsSpan(_places));
        _glyphs.Clear();
        _places.Clear();
    }

    /// <summary>Stretches four pixels so that their centres are on the line's corners: a smooth gradient in both directions.</summary>
    SKShader CreateShader(TextGradient gradient, SKRect line)
    {
        Span<SKColorF> corners = [gradient.TopLeft, gradient.TopRight, gradient.BottomLeft, gradient.BottomRight];
        Span<byte> pixels = stackalloc byte[16];
        for (var i = 0; i < 4; i++)
        {
            var corner = (SKColor)Multiply(corners[i], style.Color);
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = (
                corner.Red,
                corner.Green,
                corner.Blue,
                corner.Alpha
            );
        }
        using var image = SKImage.FromPixelCopy(new SKImageInfo(2, 2, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
        // The glyphs fill only the middle part of the line's height.
        var (top, height) = (line.Top + line.Height * .12f, line.Height * .74f);
        // The scale applies first, then the shift. For a line from 0 to 100, the two-pixel image
        // spans -50 to 150, so its pixel centres are at 0 and 100. Beyond them, Clamp continues
        // the edge colours.
        var place = SKMatrix
            .CreateTranslation(line.Left - line.Width / 2, top - height / 2)
            .PreConcat(SKMatrix.CreateScale(line.Width, height));
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), place);
    }

    /// <summary>
    /// Leaves out the alpha of b, since Draw applies the text's alpha: 0.5 would otherwise count
    /// twice and give 0.25.
    /// </summary>
    static SKColorF Multiply(SKColorF a, SKColorF b) => new(a.Red * b.Red, a.Green * b.Green, a.Blue * b.Blue, a.Alpha);
}
