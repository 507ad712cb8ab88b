/*
 * Keeps the played seals on a mat as a queue, oldest first. CreateSeal adds a seal and returns its
 * tilt, so that the caller can turn the landing effect by the same angle. The view sets no limit
 * itself: the caller compares ChildCount and calls RemoveFirstSeal.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>The stack of played seals on its mat.</summary>
public sealed class FieldView : BaseView
{
    const float SealScale = 1.25f;

    readonly CanvasGroup _sealRoot = new() { BlocksHits = false };
    readonly CanvasGroup _onomatopoeiaEffectRoot = new() { BlocksHits = false };
    readonly Queue<SceneObject> _seals = [];

    public FieldView()
    {
        _sealRoot.Place.LocalScale = new(SealScale, SealScale, 1);
        this.Around(0, 115, 0, 0).Put(new Sticker("mini-game-mat", DrawMat).Around(0, 0, 640, 500), _sealRoot, _onomatopoeiaEffectRoot);
    }

    public int ChildCount => _seals.Count;

    public (SceneObject Seal, float RotationZ) CreateSeal(ObjectTemplate sealPrefab, SEAL_MISALIGNED misalignedType)
    {
        var seal = vInstantiate(sealPrefab, _sealRoot);
        // From 10 up to, but not including, 21 degrees, so that the stack looks laid by hand.
        // Positive tilts to the left; a centred seal ignores the angle.
        var angle = 10 + 11 * Stage.Current.Random.NextSingle();
        var rotationZ = misalignedType switch
        {
            SEAL_MISALIGNED.LEFT => angle,
            SEAL_MISALIGNED.RIGHT => -angle,
            _ => 0,
        };
        seal.Place.LocalRotation = new(0, 0, rotationZ);
        seal.Get<SealView>()?.Pop(1.3f);
        _seals.Enqueue(seal);
        return (seal, rotationZ);
    }

    public OnomatopoeiaEffectPresenter CreateOnomatopoeiaEffect() =>
        ObjectTemplate.Of<OnomatopoeiaEffectPresenter>().Copy<OnomatopoeiaEffectPresenter>(_onomatopoeiaEffectRoot);

    /// <summary>
    /// Dequeue throws on an empty queue, so call this only when ChildCount is above 0.
    /// </summary>
    public void RemoveFirstSeal() => _seals.Dequeue().Destroy();

    static void DrawMat(SKCanvas c, SKRect r)
    {
        c.DrawPath(Shape.Round(r, 120), Ink.Fill(Palette.Night.Fade(.5f)));
        c.DrawPath(Shape.Round(r.Grow(-16), 104), Ink.Stitch(Palette.Haze, 4));
    }
}
