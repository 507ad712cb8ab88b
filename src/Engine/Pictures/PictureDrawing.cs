/*
 * Sprites and textures are skipped while they have no pixels to show; the rest is drawn with a
 * paint from PictureInk. That paint is shared by all draws on a thread, so it must be used before
 * the next one is requested. DrawSliced hands borderless sprites to DrawSprite and caches the cuts
 * of the others. Part and Sector draw nothing: they compute the shape of a straight or radial
 * fill.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Draws sprites into boxes: plain, nine-sliced or partly. Drawing doesn't allocate.</summary>
public static class PictureDrawing
{
    static readonly SKColorF _white = new(1, 1, 1);
    static readonly SKColorF _reliefShade = new(.72f, .68f, .7f);

    // The cuts of a sliced sprite are the same at each draw.
    static readonly ConditionalWeakTable<Sprite, int[][]> _cuts = [];

    public static void DrawSprite(
        this SKCanvas canvas,
        Sprite sprite,
        SKRect box,
        SKColorF? tint = null,
        float opacity = 1,
        GrayOut gray = default
    )
    {
        if (sprite.Texture.IsMissing)
            return;
        // The relief is a shaded copy, offset down and to the right, so it must be drawn before
        // the sprite that covers it. A box 200 wide gives an offset of 3.
        if (gray.IsEmbossed)
        {
            var depth = Math.Clamp(box.Width * .015f, 1.5f, 5);
            Draw(box.Location + new SKPoint(depth, depth), _reliefShade, gray);
        }
        Draw(box.Location, tint ?? _white, gray);

        void Draw(SKPoint at, SKColorF color, GrayOut look) =>
            canvas.DrawImage(
                sprite.Texture.Image,
                sprite.Rect,
                SKRect.Create(at, box.Size),
                PictureInk.Smooth,
                PictureInk.ForPicture(color, opacity, look)
            );
    }

    public static void DrawTexture(
        this SKCanvas canvas,
        Texture texture,
        SKRect box,
        SKColorF? tint = null,
        float opacity = 1,
        GrayOut gray = default
    )
    {
        if (!texture.IsMissing)
            canvas.DrawImage(texture.Image, box, PictureInk.Smooth, PictureInk.ForPicture(tint ?? _white, opacity, gray));
    }

    public static void DrawPlain(this SKCanvas canvas, SKRect box, SKColorF color, float opacity = 1, GrayOut gray = default)
    {
        if (color.Alpha * opacity > 0)
            canvas.DrawRect(box, PictureInk.ForPlain(color, opacity, gray));
    }

    /// <summary>Draws a nine-sliced sprite, whose corners keep their size. A sprite without a border is stretched as a whole.</summary>
    public static void DrawSliced(
        this SKCanvas canvas,
        Sprite sprite,
        SKRect box,
        SKColorF? tint = null,
        float opacity = 1,
        GrayOut gray = default
    )
    {
        if (sprite.Border == default)
        {
            canvas.DrawSprite(sprite, box, tint, opacity, gray);
            return;
        }
        if (sprite.Texture.IsMissing || box.Width <= 0 || box.Height <= 0)
            return;
        // Rect and Border can't change after construction, so cached cuts stay valid, and the weak
        // key lets them go with their sprite.
        var cuts = _cuts.GetValue(sprite, Cut);
        var scale = 100 / sprite.PixelsPerUnit;
        var lattice = new SKLattice
        {
            XDivs = cuts[0],
            YDivs = cuts[1],
            Bounds = SKRectI.Round(sprite.Rect),
        };
        var saved = canvas.Save();
        canvas.Translate(box.Left, box.Top);
        // The lattice draws corners at their pixel size, so the canvas is scaled and the box
        // divided by the same factor. At 200 pixels per unit the scale is .5: a border of 20
        // pixels appears 10 wide, and a box of 300 is passed as 600.
        canvas.Scale(scale);
        canvas.DrawImageLattice(
            sprite.Texture.Image,
            lattice,
            new SKRect(0, 0, box.Width / scale, box.Height / scale),
            SKFilterMode.Linear,
            PictureInk.ForPicture(tint ?? _white, opacity, gray)
        );
        canvas.RestoreToCount(saved);
    }

    /// <summary>The visible part of a box that is filled from one side to <paramref name="amount"/>, 0 to 1.</summary>
    public static SKRect Part(SKRect box, ImageFill fill, float amount)
    {
        var width = box.Width * Math.Clamp(amount, 0, 1);
        // Any fill but FromRight grows from the left. For a box from 100 to 300 and an amount of
        // .25, that shows 100 to 150, and FromRight shows 250 to 300.
        return fill == ImageFill.FromRight
            ? new SKRect(box.Right - width, box.Top, box.Right, box.Bottom)
            : new SKRect(box.Left, box.Top, box.Left + width, box.Bottom);
    }

    /// <summary>The visible sector of a radial fill. Keep it while the amount stays the same.</summary>
    public static SKPath Sector(SKRect box, ImageFill fill, float amount)
    {
        amount = Math.Clamp(amount, 0, 1);
        using var path = new SKPathBuilder();
        if (amount >= 1)
        {
            // A sweep of 360 degrees ends where it starts and would enclose nothing, so a full
            // fill is the box itself.
            path.AddRect(box);
            return path.Detach();
        }
        var reach = new SKPoint(box.Width / 2, box.Height / 2);
        // Half the diagonal plus 1 puts the arc beyond the corners, so the sector also extends
        // outside the box.
        var radius = reach.Length + 1;
        var round = new SKRect(box.MidX - radius, box.MidY - radius, box.MidX + radius, box.MidY + radius);
        path.MoveTo(box.MidX, box.MidY);
        // -90 degrees is the top, and positive angles run clockwise because y points down.
        path.ArcTo(round, -90, 360 * amount * (fill == ImageFill.CounterClockwise ? -1 : 1), false);
        path.Close();
        return path.Detach();
    }

    static int[][] Cut(Sprite sprite)
    {
        var (rect, border) = (sprite.Rect, sprite.Border);
        return [Divide(rect.Left, rect.Right, border.Left, border.Right), Divide(rect.Top, rect.Bottom, border.Top, border.Bottom)];

        static int[] Divide(float from, float to, float first, float last)
        {
            // Stopping at to - 1 leaves room for a middle of at least one pixel, even if the
            // borders overlap. From 0 to 100, borders of 10 and 20 give 10 and 80; borders of 70
            // and 60 give 70 and 71.
            var a = (int)Math.Round(Math.Clamp(from + first, from, to - 1));
            return [a, Math.Max(a + 1, (int)Math.Round(Math.Clamp(to - last, from, to)))];
        }
    }
}
