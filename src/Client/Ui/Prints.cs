using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.Kit;

/// <summary>
/// Pictures that code has drawn once, at the size and sharpness of this window. Shadows, gradients and cut-outs take milliseconds;
/// copying the finished picture takes next to nothing.
/// </summary>
static class Prints
{
    const long MostBytes = 256L << 20;

    readonly record struct Key(object What, int Width, int Height, Turn Turn);

    /// <summary>How a box's axes lie on the pixels of the window: the linear part of a matrix.</summary>
    readonly record struct Turn(float ScaleX, float SkewX, float SkewY, float ScaleY);

    /// <param name="origin">Where the box's upper left corner lies in the picture.</param>
    sealed class Print(Texture texture, SKPointI origin)
    {
        public readonly Texture Texture = texture;
        public readonly SKPointI Origin = origin;
        public int LastFrame;

        /// <summary>How it lay when it was last drawn askew.</summary>
        public Turn LastTurn;
        public long Bytes => 4L * Texture.Width * Texture.Height;
    }

    static readonly Dictionary<Key, Print> _known = [];
    static long _bytes;

    /// <summary>Copies the picture of <paramref name="what"/> into the box; draws it first if nobody has needed it yet.</summary>
    /// <param name="what">Equal for equal pictures: a tuple or record of all that shapes them, the size excepted.</param>
    /// <param name="margin">How far the drawing reaches beyond its box.</param>
    public static void Draw(
        SKCanvas canvas,
        SKRect box,
        object what,
        float margin,
        Action<SKCanvas, SKRect> draw,
        SKColorF? tint = null,
        float alpha = 1,
        GrayOut gray = default
    )
    {
        if (alpha <= 0 || box.Width <= 0 || box.Height <= 0)
            return;
        var scale = Sharpness.Current;
        var (width, height) = (Math.Max(1, (int)MathF.Round(box.Width * scale)), Math.Max(1, (int)MathF.Round(box.Height * scale)));
        var print = Find(new(what, width, height, new(scale, 0, 0, scale)), scale, margin, draw);
        var matrix = canvas.TotalMatrix;
        var turn = new Turn(matrix.ScaleX, matrix.SkewX, matrix.SkewY, matrix.ScaleY);
        if (turn is { SkewX: 0, SkewY: 0 } && Math.Abs(turn.ScaleX - scale) + Math.Abs(turn.ScaleY - scale) < 1e-4f)
            Copy(canvas, matrix, box, print, tint, alpha, gray);
        else if (turn == print.LastTurn && turn.SkewX != 0)
            // It stays askew: drawn so once, it needn't be turned for every picture.
            Copy(canvas, matrix, box, Find(new(what, width, height, turn), scale, margin, draw), tint, alpha, gray);
        else
        {
            print.LastTurn = turn;
            var (left, top) = (print.Origin.X * box.Width / width, print.Origin.Y * box.Height / height);
            canvas.DrawTexture(print.Texture, SKRect.Inflate(box, left, top), tint, alpha, gray);
        }
    }

    /// <summary>Pixel on pixel: the fastest copy, and the sharpest.</summary>
    static void Copy(SKCanvas canvas, in SKMatrix matrix, SKRect box, Print print, SKColorF? tint, float alpha, GrayOut gray)
    {
        var at = matrix.MapPoint(box.Left, box.Top);
        var (x, y) = (MathF.Round(at.X) - print.Origin.X, MathF.Round(at.Y) - print.Origin.Y);
        canvas.SetMatrix(SKMatrix.Identity);
        canvas.DrawTexture(print.Texture, SKRect.Create(x, y, print.Texture.Width, print.Texture.Height), tint, alpha, gray);
        canvas.SetMatrix(matrix);
    }

    static Print Find(in Key key, float scale, float margin, Action<SKCanvas, SKRect> draw)
    {
        if (!_known.TryGetValue(key, out var print))
        {
            print = Make(key, scale, margin, draw);
            _known[key] = print;
            _bytes += print.Bytes;
            if (_bytes > MostBytes)
                Tidy();
        }
        print.LastFrame = Time.Frame;
        return print;
    }

    static Print Make(in Key key, float scale, float margin, Action<SKCanvas, SKRect> draw)
    {
        var box = SKRect.Create(key.Width / scale, key.Height / scale);
        var matrix = new SKMatrix(key.Turn.ScaleX, key.Turn.SkewX, 0, key.Turn.SkewY, key.Turn.ScaleY, 0, 0, 0, 1);
        var area = SKRectI.Ceiling(matrix.MapRect(SKRect.Inflate(box, margin, margin)), true);
        var info = new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.Concat(matrix);
        draw(surface.Canvas, box);
        return new Print(new Texture(surface.Snapshot()), new SKPointI(-area.Left, -area.Top));
    }

    /// <summary>Gives up what hasn't been seen for longest, down to three quarters.</summary>
    static void Tidy()
    {
        foreach (var (key, print) in _known.OrderBy(static p => p.Value.LastFrame).ToArray())
        {
            if (_bytes <= MostBytes * 3 / 4 || print.LastFrame >= Time.Frame - 1)
                return;
            _known.Remove(key);
            _bytes -= print.Bytes;
            print.Texture.Dispose();
        }
    }
}
