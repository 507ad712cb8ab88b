using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Limits taps to the outline of a picture, without the corners of its rectangle.</summary>
public sealed class PhysicsShapeRaycastFilter : Component
{
    /// <summary>Whether only the image of the same object counts, not those below it.</summary>
    public bool IsAttachedObjectOnly { get; init; }

    /// <summary>Whether pointers hit the whole rectangle. Only <see cref="IsRaycastLocationValidExternal"/> checks the outline.</summary>
    public bool CanNotUpdateCall { get; init; }

    List<Image> _images = [];

    /// <summary>The images to check; by default all at and below the object.</summary>
    public IReadOnlyList<Image> Images
    {
        get
        {
            if (_images.Count == 0)
                _images = IsAttachedObjectOnly
                    ? Get<Image>() is { } own
                        ? [own]
                        : []
                    : Object.GetAllInChildren<Image>();
            return _images;
        }
        init => _images = [.. value];
    }

    /// <param name="point">In world coordinates, like pointers.</param>
    public bool IsRaycastLocationValid(Vector2 point) => Test(point, isExternal: false);

    public bool IsRaycastLocationValidExternal(Vector2 point) => Test(point, isExternal: true);

    protected override void OnCreated()
    {
        if (Get<Image>() is { } image)
            image.HitFilter = IsRaycastLocationValid;
    }

    bool Test(Vector2 point, bool isExternal)
    {
        foreach (var image in Images)
        {
            var local = image.Place.ToLocal(point);
            if (isExternal || !CanNotUpdateCall ? IsInOutline(image, local) : image.Place.Box.Contains(local))
                return true;
        }
        return false;
    }

    static bool IsInOutline(Image image, Vector2 local)
    {
        var size = image.Place.Size;
        if (image.Sprite is not { } sprite || size.X <= 0 || size.Y <= 0 || !image.Place.Box.Contains(local))
            return false;
        var at = (image.Place.Pivot + local / size - new Vector2(.5f)) * new Vector2(sprite.Rect.Width, sprite.Rect.Height);
        return sprite.Outlines.Count == 0
            ? IsOpaque(sprite, at)
            : sprite.Outlines.Any(outline => Contains(outline, at / sprite.PixelsPerUnit));
    }

    /// <summary>For a picture without an outline: checks whether its pixel is opaque.</summary>
    static bool IsOpaque(Sprite sprite, Vector2 fromCentre) =>
        sprite.Texture.AlphaAt((int)(sprite.Rect.MidX + fromCentre.X), (int)(sprite.Rect.MidY - fromCentre.Y)) > 40;

    /// <summary>Counts the edges on one side of the point. Lower edges belong to the shape, upper ones don't.</summary>
    static bool Contains(SKPoint[] outline, Vector2 at)
    {
        var inside = false;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            var (low, high) = (new Vector2(a.X, a.Y) - at, new Vector2(b.X, b.Y) - at);
            if (low.Y > high.Y)
                (low, high) = (high, low);
            if (high.Y > 0 && low.Y <= 0 && high.Y * low.X - high.X * low.Y > 0)
                inside = !inside;
        }
        return inside;
    }
}
