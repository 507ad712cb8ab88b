/*
 * Draws a slot as a stack of the seal with its ground, a mark for an empty slot, a transparent
 * touch area and a turning handle. SetContent applies a slot's reserved position, angle and seal,
 * and UpdateSeal exchanges the pictures. What is visible depends on both the edit mode and the
 * current seal, so SetIsEdit works it out from the two and UpdateSeal calls it again after a
 * change.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>A slot for a seal on the card. In edit mode it has a handle above it, and is visible even if it is empty.</summary>
public sealed class ProfileSealView : BaseView
{
    const float Size = 220;

    readonly Image _touch = new() { Color = SKColors.Transparent, TakesHits = false };
    readonly Image _sealImage = new() { TakesHits = false };
    readonly SealGroundView _ground = new(Size * 1.3f);
    readonly SceneObject _sealParent = new("Seal");
    readonly Sticker _unSetImage = new Sticker("profile-seal-empty", DrawEmpty, 12).Sized(Size, Size);
    readonly Sticker _handleObject = CardHandle.Turn();
    SealMaster? _currentSealMaster;

    public ProfileSealView()
    {
        // The handle's centre is at 220 / 2 + 32 = 142 above the middle of the seal, so 32 beyond
        // its edge.
        _handleObject.Place.At(0, Size / 2 + 32);
        _sealParent.Put(_ground, _sealImage.Sized(Size, Size));
        this.Put(_sealParent, _unSetImage, _touch.Sized(Size, Size), _handleObject).Sized(Size, Size);
        SetIsEdit(false);
    }

    public bool IsEdit { get; private set; }
    public DragTrigger Drag => DragTrigger.Of(_touch);
    public DragTrigger RotateDrag => DragTrigger.Of(_handleObject);
    public Observable<PointerEvent> OnClickSealObservable => PointerTrigger.Of(_touch).Clicked;

    public void SetContent(ProfileSealDTO? profileSeal)
    {
        // Null empties the slot but leaves its position and angle as they were.
        UpdateSeal(profileSeal?.SealMaster).Forget();
        if (profileSeal is not null)
            (Place.AnchoredPosition, Place.LocalRotation) = (profileSeal.ReservedPos, new(0, 0, profileSeal.ReservedAngle));
    }

    public void SetIsEdit(bool isEdit)
    {
        IsEdit = _touch.TakesHits = _handleObject.Object.Active = isEdit;
        // The empty mark needs both edit mode and a missing seal; outside edit mode an empty slot
        // shows nothing.
        _unSetImage.Alpha = isEdit && _currentSealMaster is null ? 1 : 0;
        _sealParent.Active = _currentSealMaster is not null;
    }

    public async Task UpdateSeal(SealMaster? seal)
    {
        var before = _currentSealMaster;
        // Compares codes, so a repeated call for the same seal, or for none twice, loads nothing.
        // ProfileSealPresenter relies on this, as its SetContent and its watch on the seal can
        // both lead here.
        if (seal?.Code == before?.Code)
            return;
        // Set before any loading, so that SetIsEdit and further calls already see the new seal.
        _currentSealMaster = seal;
        SetIsEdit(IsEdit);
        _ground.Show(seal?.FrontBGName ?? "").Forget();
        // The image lets go of the old picture before that asset is released, so it doesn't go on
        // drawing it.
        _sealImage.Sprite = null;
        if (before is not null)
            ReleaseAsset(before.FrontName);
        if (seal is not null)
            await SetImage(_sealImage, seal.FrontName);
    }

    static void DrawEmpty(SKCanvas c, SKRect r)
    {
        // A radius of 42% of the width leaves 8% free on each side for the outer half of the
        // stitched edge.
        var edge = Shape.Circle(r.MidX, r.MidY, r.Width * .42f);
        c.DrawPath(edge, Ink.Fill(Palette.Night.Fade(.3f)));
        c.DrawPath(edge, Ink.Stitch(SKColors.White, 6));
        Sign.Draw(c, Sign.Plus, r.MidX, r.MidY, 72, SKColors.White);
    }
}
