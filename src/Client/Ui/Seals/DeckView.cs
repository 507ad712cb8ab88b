/*
 * Lays out a row of fixed places, each with an outline and, after CreateThumbnailSeals, a hidden
 * seal icon in a frame at the same spot. SetSealObj then shows either the icon or the outline of a
 * place. Outlines and icons are matched by index, so both loops must run in the same order and to
 * the same count.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A deck of five seals side by side. Empty places have a stitched outline.</summary>
public sealed class DeckView : BaseView
{
    public const int INSTANCE_NUM = 5;

    static readonly ObjectTemplate _sealPrefab = ObjectTemplate.Of<SealIconPresenter>();

    readonly SceneObject _thumbnailSealsRoot = new("Seals");
    readonly SceneObject _places = new("Places");
    readonly List<SceneObject> _sealObjs = [];
    readonly float _sealSize;
    readonly float _gap;

    public DeckView(float sealSize = 124, float gap = 18)
    {
        (_sealSize, _gap) = (sealSize, gap);
        _thumbnailSealsRoot.Place.Stretch();
        // There is a gap after each seal but the last: with the defaults, (124 + 18) * 5 - 18 =
        // 692 wide.
        this.Put(_thumbnailSealsRoot).Sized((sealSize + gap) * INSTANCE_NUM - gap, sealSize);
        for (var i = 0; i < INSTANCE_NUM; i++)
            _places.Put(EmptyPlace().Spot(Left(i), 0, sealSize, sealSize));
        _places.Place.Stretch();
        _thumbnailSealsRoot.Put(_places);
    }

    /// <summary>Whether empty places can be seen.</summary>
    public bool HasPlaces
    {
        // Turns off the parent of the outlines, so SetSealObj can go on switching single outlines
        // without any being seen.
        init => _places.Active = value;
    }

    float Left(int index) => index * (_sealSize + _gap);

    /// <summary>The outline of an empty place.</summary>
    public static Sticker EmptyPlace() => new("deck place", DrawPlace, 8);

    static void DrawPlace(SKCanvas c, SKRect r)
    {
        c.DrawPath(Shape.Round(r.Grow(-6), r.Width * .18f), Ink.Stitch(Palette.Haze.Light(.3f), 4));
        Sign.Draw(c, Sign.Plus, r.MidX, r.MidY, r.Width * .3f, Palette.Haze.Light(.3f));
    }

    /// <summary>
    /// Call it once, before SetSealObj: a second call would append five more icons, while indexes 0
    /// to 4 would still mean the first ones.
    /// </summary>
    public IReadOnlyList<SceneObject> CreateThumbnailSeals()
    {
        for (var i = 0; i < INSTANCE_NUM; i++)
        {
            var frame = new SceneObject("SealFrame");
            _thumbnailSealsRoot.Put(frame);
            frame.Place.AnchorMin = frame.Place.AnchorMax = frame.Place.Pivot = new(0, 1);
            frame.Place.At(Left(i), 0).Sized(_sealSize, _sealSize);
            var seal = vInstantiate(_sealPrefab, frame);
            seal.Place.Stretch();
            // Starts hidden, so a search for components in it has to include inactive objects.
            seal.Active = false;
            _sealObjs.Add(seal);
        }
        return _sealObjs;
    }

    public void SetSealObj(bool isOnSeal, int index) => (_sealObjs[index].Active, _places.Children[index].Active) = (isOnSeal, !isOnSeal);
}
