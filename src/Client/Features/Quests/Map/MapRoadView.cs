/*
 * Draws the round lock badge of a road section and offers its icon, sound and animator to the
 * presenter, which decides when each is used.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>A lock on a section of road.</summary>
public sealed class MapRoadView : BaseView
{
    readonly SceneObject _lockObject = new("Lock");

    public MapRoadView()
    {
        _lockObject.Put(new Sticker("road-lock", static (c, r) =>
            {
                c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Fill(Palette.Plum), 5, 3);
                Sign.Draw(c, Sign.Lock, r.MidX, r.MidY, r.Width * .55f, SkiaSharp.SKColors.White);
            }).Sized(52, 52));
        // "Lock" has to match the name of _lockObject, and "RoadLockBreak" the name that
        // MapRoadPresenter runs.
        LockAnimator = LockBreak.Of(Object, "Lock", "RoadLockBreak");
        this.Put(_lockObject).Sized(52, 52);
    }

    public AnimatorPresenter LockAnimator { get; }

    public void Initialize(bool isLock) => SetLockIcon(isLock);

    public void SetLockIcon(bool isLock) => _lockObject.Active = isLock;

    public void PlayLockBreakSE() => this.PlaySound("unlock").Forget();
}
