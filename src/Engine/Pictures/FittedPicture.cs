using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Caches a large picture at its size on the screen. In software, scaling a backdrop again for whatever moves in front of it costs ten
/// times as much as copying this.
/// </summary>
sealed class FittedPicture : IDisposable
{
    const int FewPixels = 250_000;
    const int ManyPixels = 4_000_000;

    SKImage? _image;
    SKPointI _at;
    (Texture? Texture, SKRect Part, SKRect Box, SKMatrix Matrix) _madeFor;

    /// <summary>Whether a box, in units, may be large enough in any window to be worth caching.</summary>
    public static bool IsWorthIt(SKRect box) => box.Width * box.Height >= FewPixels / 4;

    /// <returns>False if the caller has to draw the sprite itself.</returns>
    public bool TryDraw(SKCanvas canvas, Sprite sprite, SKRect box, SKPaint paint)
    {
        var matrix = canvas.TotalMatrix;
        if (canvas.Context is not null || sprite.Texture.IsMissing || matrix is not { SkewX: 0, SkewY: 0 })
            return false;
        // Moving it by whole pixels doesn't change the picture.
        var (x, y) = (MathF.Floor(matrix.TransX), MathF.Floor(matrix.TransY));
        var own = matrix with { TransX = matrix.TransX - x, TransY = matrix.TransY - y };
        var wanted = (sprite.Texture, sprite.Rect, box, own);
        if (wanted != _madeFor)
        {
            // Not cached yet: a picture that moves or zooms looks different again in the next frame.
            Dispose();
            _madeFor = wanted;
            return false;
        }
        if (_image is null)
        {
            var area = SKRectI.Ceiling(own.MapRect(box), outwards: true);
            if ((long)area.Width * area.Height is < FewPixels or > ManyPixels)
                return false;
            _at = area.Location;
            _image = Bands.Paint(area.Size, c =>
            {
                c.Translate(-area.Left, -area.Top);
                c.Concat(in own);
                using var plain = new SKPaint { IsAntialias = true };
                c.DrawImage(sprite.Texture.Image, sprite.Rect, box, PictureInk.Smooth, plain);
            });
        }
        canvas.SetMatrix(SKMatrix.Identity);
        canvas.DrawImage(_image, x + _at.X, y + _at.Y, SKSamplingOptions.Default, paint);
        canvas.SetMatrix(matrix);
        return true;
    }

    public void Dispose()
    {
        _image?.Dispose();
        _image = null;
    }
}
