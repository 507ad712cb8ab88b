/*
 * Shows a unit, seal, title or logo as a decoration, under a frame with three handles. Initialize
 * places it from the record, loads the pictures that fit the type of its master and then sets
 * IsReady; Show gives the view the size of the picture. The view only reads the record: gestures
 * and buttons leave as streams, and the presenter answers with SetScale, ChangeImageReverse and
 * SetGuideFrameActive.
 */
using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>One decoration on the card, as large as its picture. The selected one has a frame with handles at its corners.</summary>
public sealed class DecorationView : BaseView
{
    /// <summary>
    /// Disabled until Show has a picture. ShowSeal reads this to learn whether loading worked.
    /// </summary>
    readonly Image _image = new() { Enabled = false };
    readonly SealGroundView _ground = new();
    readonly DecorationGuide _guideFrame = new();
    readonly CustomButton _deleteButton = Ui.Touchable(CardHandle.Delete(), CustomButton.SE_TYPE.CANCEL);
    readonly CustomButton _reverseButton = Ui.Touchable(CardHandle.Mirror());
    readonly Sticker _handle = CardHandle.Turn();
    readonly CanvasGroup _touch = new();

    /// <summary>A unit's pictures, by whether they are mirrored. If the mirrored one is missing, the normal one is flipped.</summary>
    readonly Dictionary<bool, Sprite> _pictures = [];
    /// <summary>
    /// Set at the start of Initialize. Both click streams listen to the same image, and this
    /// decides which of them passes a click on.
    /// </summary>
    bool _isSeal;

    public DecorationView()
    {
        _image.Named("Picture").With(new PhysicsShapeRaycastFilter { IsAttachedObjectOnly = true }).Place.Stretch();
        _guideFrame
            .Placed(static p => p.Stretch())
            .Put(AtCorner(_reverseButton.Hidden(), 0, 1), AtCorner(_deleteButton, 1, 1), AtCorner(_handle, 1, 0));
        // The size of 320 holds only until a picture is shown.
        this.With(_touch).Put(_ground, _image, _guideFrame.Hidden()).Sized(320, 320);
    }

    /// <summary>Whether the picture has loaded, or has failed to load.</summary>
    public bool IsReady { get; private set; }

    public Observable<PointerEvent> DecorationClickObservable => PointerTrigger.Of(_image).Clicked.Where(_ => !_isSeal);
    public Observable<PointerEvent> SealClickObservable => PointerTrigger.Of(_image).Clicked.Where(_ => _isSeal);
    public Observable<PointerEvent> MovePointerDownObservable => PointerTrigger.Of(_image).WentDown;
    public Observable<PointerEvent> MovePointerDragObservable => DragTrigger.Of(_image).Moved;
    public Observable<PointerEvent> MovePointerUpObservable => PointerTrigger.Of(_image).PressEnded;
    public Observable<PointerEvent> RotationAndScalerPointerDownObservable => PointerTrigger.Of(_handle).WentDown;
    public Observable<PointerEvent> RotationAndScalerDragObservable => DragTrigger.Of(_handle).Moved;
    public Observable<PointerEvent> RotationAndScalerPointerUpObservable => PointerTrigger.Of(_handle).PressEnded;
    public Observable<Unit> DeleteButtonObservable => _deleteButton.Clicked;
    public Observable<Unit> ReverseObservable => _reverseButton.Clicked;

    public async Task Initialize(ProfileDecorationDTO decoration)
    {
        _isSeal = decoration.TargetMaster is SealMaster;
        Place.At(decoration.XPos, decoration.YPos).LocalRotation = new(0, 0, decoration.Rotate);
        try
        {
            await (
                decoration.TargetMaster switch
                {
                    UnitMaster unit => ShowUnit(unit, decoration),
                    SealMaster seal => ShowSeal(seal),
                    TitleMaster title => Show(title.AssetName),
                    LogoMaster logo => Show(logo.AssetName),
                    _ => Task.CompletedTask,
                }
            );
        }
        finally
        {
            // Also set if loading throws or the master is of no known type, as the presenter
            // reports loading for as long as this is false.
            IsReady = true;
        }
    }

    public void SetIsEditMode(bool isEdit) => _touch.BlocksHits = isEdit;

    /// <summary>Keeps the handles inside this place.</summary>
    public void SetHandleRoom(Place room) => _guideFrame.Room = room;

    public void SetGuideFrameActive(bool isActive) => _guideFrame.Object.Active = isActive;

    /// <summary>Frame and handles keep their size on the screen.</summary>
    public void SetScale(float scale)
    {
        Place.LocalScale = new(scale, scale, 1);
        _guideFrame.Scale = scale;
        SetButtonSize(scale);
    }

    void SetButtonSize(float scale)
    {
        // The children are the corners and not the handles inside them. At a scale of .5 a corner
        // gets 2, and .5 * 2 = 1 keeps the handle's size. The scale mustn't be 0, as it is the
        // divisor.
        foreach (var handle in _guideFrame.Object.Children)
            handle.Place.LocalScale = new(1 / scale, 1 / scale, 1);
    }

    public void ChangeImageReverse(bool isReverse)
    {
        // Works in both directions: if only the picture for false was loaded and true is asked
        // for, that one is shown with an X scale of -1. If neither was loaded, Show gets null and
        // leaves the image as it is.
        var isFlipped = !_pictures.TryGetValue(isReverse, out var picture);
        Show(picture ?? _pictures.GetValueOrDefault(!isReverse));
        _image.Place.LocalScale = new(isFlipped ? -1 : 1, 1, 1);
    }

    async Task ShowUnit(UnitMaster unit, ProfileDecorationDTO decoration)
    {
        // Each side is loaded on its own, and a missing one is left out of the dictionary, which
        // is how ChangeImageReverse knows that it has to flip.
        foreach (var isRight in (bool[])[false, true])
            if (await Load(unit.GetSpecialCutinName(isRight, decoration.UnitVariation)) is { } picture)
                _pictures[isRight] = picture;
        if (IsGone)
            return;
        // Only units can be mirrored, so the button stays hidden for the other kinds.
        _reverseButton.Object.Active = true;
        ChangeImageReverse(decoration.IsReverse);
    }

    async Task ShowSeal(SealMaster seal)
    {
        await Show(seal.FrontName);
        // Without the seal's picture, its ground would stand there alone, so it is left out.
        if (!_image.Enabled)
            return;
        // Must follow Show, which has just set the size: a picture 200 wide gets a ground of 260.
        _ground.Size = Place.Size.X * 1.3f;
        await _ground.Show(seal.FrontBGName);
    }

    async Task Show(string assetName) => Show(await Load(assetName));

    void Show(Sprite? picture)
    {
        // A missing picture leaves image and size as they were. The view can also have gone while
        // the picture was loading.
        if (picture is null || IsGone)
            return;
        (_image.Sprite, _image.Enabled) = (picture, true);
        Place.Size = new(picture.Rect.Width, picture.Rect.Height);
    }

    /// <summary>
    /// If the check fails, the result is null and no load is tried; callers take null as a missing
    /// picture.
    /// </summary>
    async Task<Sprite?> Load(string assetName) =>
        await CheckAsset<Texture>(assetName, Gone) ? await LoadTextureAsset(assetName, cancellation: Gone) : null;

    /// <summary>The corner compensates for the decoration's scale, so that the handle's own scale is free for its feedback.</summary>
    static SceneObject AtCorner(SceneObject handle, float x, float y)
    {
        var corner = new SceneObject("Corner").Put(handle);
        // Equal anchors tie the corner to one point of the frame. DecorationGuide reads that
        // anchor and shifts the corner from it through AnchoredPosition, so the anchor itself must
        // stay fixed.
        corner.Place.AnchorMin = corner.Place.AnchorMax = new Vector2(x, y);
        return corner;
    }
}
