namespace Tarvo.Art;

/// <summary>
/// The canvas for a place, 1080 units high and as wide as the picture needs. Callers paint in daylight colours, and the easel applies the
/// place's light.
/// </summary>
sealed class Easel(SKCanvas canvas, Light light, float width, float ground) : IDisposable
{
    public const float Height = 1080;

    static readonly SKColor _graphite = new(0xFF6C6684);

    readonly SKPaint _paint = new()
    {
        IsAntialias = true,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };
    Random _lot = new(0);
    float _haze;
    bool _shines;

    public Light Light => light;
    public float Width => width;

    /// <summary>The height of the ground line, behind the figures.</summary>
    public float Ground => ground;
    public float Horizon { get; init; }

    /// <summary>The position of the first landmark, to which roads lead.</summary>
    public float Focus { get; init; }

    /// <summary>The scale of things on the ground line.</summary>
    public float Size { get; init; } = 1;

    /// <summary>How much of the place's light is kept out, from 0 to 1, as indoors.</summary>
    public float Shelter { get; set; }

    public void Dispose() => _paint.Dispose();

    /// <summary>Restarts the random numbers. Each layer has its own, so that layers painted separately fit together.</summary>
    public void Begin(int seed, string layer) => _lot = new(Lot.Pick(seed, layer, int.MaxValue));

    public float Any(float from, float to) => from + _lot.NextSingle() * (to - from);

    public SKColor OneOf(params SKColor[] colors) => colors[_lot.Next(colors.Length)];

    /// <summary>Returns the height at this fraction of the way from the ground line to the lower edge.</summary>
    public float Down(float share) => ground + (Height - ground) * share;

    public void Fill(string path, SKColor color) => Fill(Shape.Svg(path), color);

    public void Fill(SKPath path, SKColor color)
    {
        canvas.DrawPath(path, Brush(Lit(color)));
        if (light.IsSketch && color.Alpha == 255)
            canvas.DrawPath(path, Brush(_graphite, 2.5f));
    }

    public void Line(string path, SKColor color, float thick) => Line(Shape.Svg(path), color, thick);

    public void Line(SKPath path, SKColor color, float thick) => canvas.DrawPath(path, Pen(color, thick));

    public void Line(float x, float y, float toX, float toY, SKColor color, float thick) =>
        canvas.DrawLine(x, y, toX, toY, Pen(color, thick));

    public void Rect(float x, float y, float wide, float high, SKColor color, float round = 0)
    {
        canvas.DrawRoundRect(x, y, wide, high, round, round, Brush(Lit(color)));
        if (light.IsSketch && color.Alpha == 255)
            canvas.DrawRoundRect(x, y, wide, high, round, round, Brush(_graphite, 2.5f));
    }

    public void Oval(float x, float y, float rx, float ry, SKColor color)
    {
        canvas.DrawOval(x, y, rx, ry, Brush(Lit(color)));
        if (light.IsSketch && color.Alpha == 255)
            canvas.DrawOval(x, y, rx, ry, Brush(_graphite, 2.5f));
    }

    public void Dot(float x, float y, float radius, SKColor color) => Oval(x, y, radius, radius, color);

    public void Solid(string path, SKColor color) => Solid(Shape.Svg(path), color);

    /// <summary>Fills a shape and shades one side.</summary>
    public void Solid(SKPath path, SKColor color)
    {
        Fill(path, color.To(Dusk, .24f));
        var by = Math.Min(path.Bounds.Width, path.Bounds.Height) * .16f;
        Inside(path, () => At(-by, -by * .4f, 1, () => canvas.DrawPath(path, Brush(Lit(color)))));
        if (light.IsSketch)
            canvas.DrawPath(path, Brush(_graphite, 2.5f));
    }

    /// <summary>Paints a vertical gradient across the whole picture.</summary>
    public void Wash(float top, float bottom, params SKColor[] colors)
    {
        // Flat strips take a tenth of the time of a gradient, and are thin enough to look like one.
        const int Strips = 48;
        Brush(White).IsAntialias = false;
        for (var i = 0; i < Strips; i++)
        {
            var at = (i + .5f) / Strips * (colors.Length - 1);
            _paint.Color = Lit(colors[(int)at].To(colors[(int)at + 1], at % 1));
            canvas.DrawRect(new(-9, top + (bottom - top) * i / Strips, width + 9, top + (bottom - top) * (i + 1) / Strips), _paint);
        }
        _paint.IsAntialias = true;
    }

    public void Glow(float x, float y, float radius, SKColor color)
    {
        using var glow = Ink.Glow(new(x, y), radius, color, color.WithAlpha((byte)(color.Alpha / 3)), color.Fade(0));
        canvas.DrawCircle(x, y, radius, glow);
    }

    /// <summary>Paints the glow around a lamp, if it is dark enough to see it.</summary>
    public void Halo(float x, float y, float radius)
    {
        if (light.IsDark)
            Glow(x, y, radius, new(0x90FFD27A));
    }

    public void Window(float x, float y, float wide, float high, float round = 4) =>
        Shining(() => Rect(x, y, wide, high, light.IsDark ? 0xFFFFD772 : light.On(0xFF6C84B8), round));

    /// <summary>Paints things that give off their own light.</summary>
    public void Shining(Action paint)
    {
        var before = _shines;
        _shines = true;
        paint();
        _shines = before;
    }

    /// <summary>Paints things that fade into the distance.</summary>
    public void Far(float haze, Action paint)
    {
        var before = _haze;
        _haze = haze;
        paint();
        _haze = before;
    }

    public void At(float x, float y, float scale, Action paint) => At(x, y, scale, 0, paint);

    public void At(float x, float y, float scale, float degrees, Action paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scale);
        paint();
        canvas.Restore();
    }

    /// <summary>Paints something to the right of x = 0, and its mirror image to the left.</summary>
    public void Mirrored(Action paint)
    {
        paint();
        canvas.Save();
        canvas.Scale(-1, 1);
        paint();
        canvas.Restore();
    }

    /// <summary>Paints something at the left edge, and its mirror image at the right edge.</summary>
    public void AtEdges(float y, Action paint) => At(width / 2, y, 1, () => Mirrored(() => At(-width / 2, 0, 1, paint)));

    public void Inside(SKPath path, Action paint)
    {
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        paint();
        canvas.Restore();
    }

    /// <summary>Paints from edge to edge at even intervals, once in the middle.</summary>
    public void Row(float step, Action<float, int> paint)
    {
        var half = (int)(width / 2 / step) + 1;
        for (var i = 0; i <= 2 * half; i++)
            paint(width / 2 + (i - half) * step, i);
    }

    /// <summary>Scatters things between two heights, the far ones first and smaller. The count is per screen width.</summary>
    public void Strew(int count, float top, float bottom, float far, float near, Action paint, float turn = 0)
    {
        var (all, start) = (Math.Max(2, (int)(count * width / 1920)), Any(0, 1));
        for (var i = 0; i < all; i++)
        {
            // Golden-ratio steps leave neither clusters nor gaps.
            var (x, depth) = ((start + i * .618f + Any(0, .5f / all)) % 1, (i + .5f) / all);
            At(x * width, top + (bottom - top) * depth, far + (near - far) * depth, Any(-turn, turn), paint);
        }
    }

    /// <summary>Returns the area between a line across the picture and a height.</summary>
    public SKPath Below(Func<float, float> line, float bottom, float step = 24) =>
        Shape.Make(b =>
        {
            b.MoveTo(-step, bottom);
            for (var x = -step; x < width + 2 * step; x += step)
                b.LineTo(x, line(x));
            b.LineTo(width + 2 * step, bottom);
            b.Close();
        });

    /// <summary>Returns a rolling line around a height.</summary>
    public Func<float, float> Rolling(float y, float high, float length)
    {
        var turn = Any(0, 6);
        return x => y - (MathF.Sin(turn + x / length) + MathF.Sin(turn * 2 + x / length * 2.3f) * .35f) * high;
    }

    SKColor Lit(SKColor color) =>
        _shines && !light.IsSketch ? color : light.On(color).To(color, Shelter).To(light.Sky[1].To(light.Sky[2], .5f), _haze);

    SKPaint Pen(SKColor color, float thick) =>
        light.IsSketch && Shelter < 1 ? Brush(_graphite.WithAlpha(color.Alpha), Math.Min(thick, 4)) : Brush(Lit(color), thick);

    SKPaint Brush(SKColor color, float thick = 0)
    {
        (_paint.Color, _paint.IsStroke, _paint.StrokeWidth) = (color, thick > 0, thick);
        return _paint;
    }
}
