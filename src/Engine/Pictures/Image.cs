/*
 * Draws a sprite or a plain rectangle, tests hits against it and tells a layout its preferred
 * size. OnDraw clips a partly filled image, then DrawWhole chooses between a plain rectangle, a
 * sliced sprite, a cached copy and a direct draw. The image owns two caches, the clip path for its
 * fill and the fitted picture, and releases them in OnDisabled and OnDestroyed.
 */
using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Draws a sprite in its rectangle or, without a sprite, the plain rectangle. A transparent one still takes taps.</summary>
public sealed class Image : Graphic, ISizeSource
{
    Sprite? _sprite;
    ImageKind _kind;
    ImageFill _fill;
    float _fillAmount = 1;
    GrayOut _grayOut;
    SKPath? _sector;
    (SKRect Box, ImageFill Fill, float Amount) _sectorOf;
    FittedPicture? _fitted;

    public Image() { }

    public Image(Sprite? sprite, ImageKind kind = ImageKind.Plain) => (_sprite, _kind) = (sprite, kind);

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (value == _sprite)
                return;
            Change(ref _sprite, value);
        }
    }

    public ImageKind Kind
    {
        get => _kind;
        set => Change(ref _kind, value);
    }

    public ImageFill Fill
    {
        get => _fill;
        set => Change(ref _fill, value);
    }

    /// <summary>How much of a filled image shows, 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        // Math.Clamp lets NaN through, so a share computed as 0 / 0 is turned into 0 first.
        set => Change(ref _fillAmount, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    public GrayOut GrayOut
    {
        get => _grayOut;
        set => Change(ref _grayOut, value);
    }

    /// <summary>The alpha, 0 to 1, that a pixel of a plain picture needs to be hit. At 0 the whole rectangle counts.</summary>
    public float AlphaHitThreshold { get; set; }

    public float PreferredWidth => _sprite?.NativeSize.Width ?? 0;
    public float PreferredHeight => _sprite?.NativeSize.Height ?? 0;

    /// <summary>A size that was set explicitly takes precedence over the sprite's own.</summary>
    float ISizeSource.PreferredSize(int axis)
    {
        // Reads DesignedSize, which SetSizeByLayout leaves alone, so a size assigned by a layout
        // doesn't come back as the preferred one.
        var own = Sizes.Of(Place.DesignedSize, axis);
        return own > 0 ? own
            : axis == 0 ? PreferredWidth
            : PreferredHeight;
    }

    /// <summary>Gives the rectangle the size of the picture.</summary>
    public void SetNativeSize()
    {
        // Setting Size also sets DesignedSize, so with coinciding anchors PreferredSize keeps
        // returning this size after the sprite changes.
        if (_sprite is not null)
            Place.Size = new Vector2(PreferredWidth, PreferredHeight);
    }

    /// <summary>
    /// A sprite may have transparent pixels and a partial fill leaves a gap, so neither counts as
    /// opaque.
    /// </summary>
    internal override bool IsOpaque => _sprite is null && Color.Alpha >= 1 && (_kind != ImageKind.Filled || _fillAmount >= 1);

    public override bool IsHit(Vector2 local)
    {
        if (!base.IsHit(local))
            return false;
        // The mapping below assumes an evenly stretched sprite, so the other kinds accept the
        // whole rectangle.
        if (AlphaHitThreshold <= 0 || _sprite is null || _kind != ImageKind.Plain)
            return true;
        var (share, pixels) = ((local - Place.Box.Min) / Place.Size, _sprite.Rect);
        // On the right edge the share is 1, which would be one pixel past the sprite without the
        // limit.
        var x = Math.Min(pixels.Left + share.X * pixels.Width, pixels.Right - 1);
        // Texture rows count downwards while y points up: a share of 0.25 in a sprite 100 pixels
        // high, starting at row 0, gives row 75.
        var y = Math.Min(pixels.Bottom - share.Y * pixels.Height, pixels.Bottom - 1);
        return _sprite.Texture.AlphaAt((int)x, (int)y) >= AlphaHitThreshold * byte.MaxValue;
    }

    protected internal override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_kind != ImageKind.Filled || _fillAmount >= 1)
        {
            DrawWhole(canvas, box, alpha);
            return;
        }
        if (_fillAmount <= 0)
            return;
        var saved = canvas.Save();
        // A horizontal fill is a rectangle, which needs no path; the other fills clip to the
        // cached sector.
        if (_fill is ImageFill.FromLeft or ImageFill.FromRight)
            canvas.ClipRect(PictureDrawing.Part(box, _fill, _fillAmount), antialias: true);
        else
            canvas.ClipPath(Sector(box), antialias: true);
        DrawWhole(canvas, box, alpha);
        canvas.RestoreToCount(saved);
    }

    /// <summary>
    /// Frees only the bitmap. The object remains usable, and TryDraw paints the bitmap again when
    /// it is next needed.
    /// </summary>
    protected internal override void OnDisabled() => _fitted?.Dispose();

    protected internal override void OnDestroyed()
    {
        _fitted?.Dispose();
        _sector?.Dispose();
        _sector = null;
    }

    void DrawWhole(SKCanvas canvas, SKRect box, float alpha)
    {
        // Filled images with a sprite also take the sliced branch, since only Plain is excluded
        // there.
        if (_sprite is null)
            canvas.DrawPlain(box, Color, alpha, _grayOut);
        else if (_kind != ImageKind.Plain)
            canvas.DrawSliced(_sprite, box, Color, alpha, _grayOut);
        else if (!DrawFitted(canvas, _sprite, box, alpha))
            canvas.DrawSprite(_sprite, box, Color, alpha, _grayOut);
    }

    /// <summary>
    /// The size test comes first, so small images never create a cache. TryDraw also returns false
    /// on the first draw at a new scale, and DrawWhole then draws directly. Colour, alpha and
    /// greying go into the paint, so a fade doesn't invalidate the bitmap.
    /// </summary>
    bool DrawFitted(SKCanvas canvas, Sprite sprite, SKRect box, float alpha) =>
        FittedPicture.IsWorthIt(box)
        && !_grayOut.IsEmbossed
        && (_fitted ??= new()).TryDraw(canvas, sprite, box, PictureInk.ForPicture(Color, alpha, _grayOut));

    /// <summary>
    /// Rebuilds the path only if the box, fill or amount has changed. The path stays owned by the
    /// image, so callers must not dispose it.
    /// </summary>
    SKPath Sector(SKRect box)
    {
        var wanted = (box, _fill, _fillAmount);
        if (_sector is null || wanted != _sectorOf)
        {
            _sector?.Dispose();
            _sector = PictureDrawing.Sector(box, _fill, _fillAmount);
            _sectorOf = wanted;
        }
        return _sector;
    }
}
