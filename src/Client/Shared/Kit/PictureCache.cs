using SkiaSharp;

namespace Tarvo.Kit;

/// <summary>
/// Caches pictures drawn by code, at the window's resolution. Shadows, gradients and cut-outs take milliseconds to draw; copying the
/// finished picture takes next to nothing.
/// </summary>
static class PictureCache
{
    /// <summary>The cache holds as many pixels as this many windows.</summary>
    const int Windows = 12;

    /// <summary>Pictures of at least this many bytes belong to one screen, and are released with its scene.</summary>
    const long Large = 512 << 10;

    readonly record struct Key(object What, int Width, int Height, float Scale);

    sealed class Print(Texture texture, int margin)
    {
        public readonly Texture Texture = texture;
        public readonly int Margin = margin;
        public long LastFrame = _frame;
        public long Bytes => 4L * Texture.Width * Texture.Height;
    }

    static readonly Dictionary<Key, Print> _known = [];
    static long _bytes;

    /// <summary>Counted here, because each new stage starts its frames from the beginning.</summary>
    static long _frame;
    static int _stageFrame;
    static Stage? _stage;

    static long MostBytes => Math.Max(48L << 20, 4L * Windows * Stage.Current.Screen.PixelWidth * Stage.Current.Screen.PixelHeight);

    /// <summary>Copies the picture of <paramref name="what"/> into the box, and draws it first if it isn't cached.</summary>
    /// <param name="what">The cache key: a tuple or record of everything that affects the picture, except for its size.</param>
    /// <param name="margin">How far the drawing reaches beyond its box.</param>
    /// <param name="fineness">
    /// The resolution relative to the window's: below 1 for large pictures without sharp edges, above 1 for enlarged ones.
    /// </param>
    public static void Draw(
        SKCanvas canvas,
        SKRect box,
        object what,
        float margin,
        Action<SKCanvas, SKRect> draw,
        SKColorF? tint = null,
        float alpha = 1,
        GrayOut gray = default,
        float fineness = 1
    )
    {
        if (alpha <= 0 || box.Width <= 0 || box.Height <= 0)
            return;
        if (_stageFrame != Time.Frame)
            (_stageFrame, _frame) = (Time.Frame, _frame + 1);
        var scale = Sharpness.Current * fineness;
        var key = new Key(what, Pixels(box.Width, scale), Pixels(box.Height, scale), scale);
        if (!_known.TryGetValue(key, out var print) && (print = Make(key, margin, draw)) is null)
            return;
        print.LastFrame = _frame;

        var matrix = canvas.TotalMatrix;
        if (matrix is { SkewX: 0, SkewY: 0 } && Math.Abs(matrix.ScaleX - scale) + Math.Abs(matrix.ScaleY - scale) < 1e-4f)
        {
            // Copy pixel by pixel, which is the fastest and the sharpest.
            var x = MathF.Round(matrix.TransX + box.Left * scale) - print.Margin;
            var y = MathF.Round(matrix.TransY + box.Top * scale) - print.Margin;
            canvas.SetMatrix(SKMatrix.Identity);
            canvas.DrawTexture(print.Texture, SKRect.Create(x, y, print.Texture.Width, print.Texture.Height), tint, alpha, gray);
            canvas.SetMatrix(matrix);
            return;
        }
        var (left, top) = (print.Margin * box.Width / key.Width, print.Margin * box.Height / key.Height);
        canvas.DrawTexture(print.Texture, SKRect.Inflate(box, left, top), tint, alpha, gray);
    }

    static int Pixels(float units, float scale) => Math.Max(1, (int)MathF.Round(units * scale));

    /// <returns>Null while other cores draw the picture.</returns>
    static Print? Make(Key key, float margin, Action<SKCanvas, SKRect> draw)
    {
        var edge = (int)MathF.Ceiling(margin * key.Scale);
        var size = new SKSizeI(key.Width + edge * 2, key.Height + edge * 2);
        return PaintedAside.TryOrder(key, size, Paint, image => Keep(key, image, edge)) ? null : Keep(key, Bands.Paint(size, Paint), edge);

        void Paint(SKCanvas canvas)
        {
            canvas.Translate(edge, edge);
            canvas.Scale(key.Scale);
            draw(canvas, SKRect.Create(key.Width / key.Scale, key.Height / key.Scale));
        }
    }

    static Print Keep(Key key, SKImage image, int edge)
    {
        if (_stage != Stage.Current)
            (_stage = Stage.Current).Scenes.Freeing += ForgetLarge;
        if (_known.TryGetValue(key, out var print))
        {
            // Another caller needed it at once and has drawn it already.
            image.Dispose();
            return print;
        }
        print = new Print(new Texture(image), edge);
        _known[key] = print;
        _bytes += print.Bytes;
        if (_bytes > MostBytes)
            Tidy();
        return print;
    }

    /// <summary>Releases the least recently used pictures, down to three quarters of the limit.</summary>
    static void Tidy()
    {
        foreach (var (key, print) in _known.OrderBy(static p => p.Value.LastFrame).ToArray())
        {
            if (_bytes <= MostBytes * 3 / 4 || print.LastFrame >= _frame - 1)
                return;
            Forget(key, print);
        }
    }

    static void ForgetLarge()
    {
        foreach (var (key, print) in _known.Where(static p => p.Value.Bytes >= Large && p.Value.LastFrame < _frame).ToArray())
            Forget(key, print);
    }

    static void Forget(Key key, Print print)
    {
        _known.Remove(key);
        _bytes -= print.Bytes;
        print.Texture.Dispose();
    }
}
