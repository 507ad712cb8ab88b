using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A seal on the home screen. Its unit can step out: then the seal lies flat, and the figure stands on it.</summary>
public sealed class HomeSealView : BaseView
{
    const float Size = 192;
    const float FigureScale = 2.35f;

    /// <summary>The vertical and horizontal scale of a seal that lies flat, and how much lower it is.</summary>
    const float Flat = .56f;
    const float Wide = 1.7f;
    const float Lower = 56;

    /// <summary>
    /// Figures stay below the player's panel, which is this high above the seals' origin. Further up they are smaller, as if far away.
    /// </summary>
    const float Ceiling = 312;
    const float FigureHeight = 340;
    const float SmallestSize = .5f;

    /// <summary>The outline of a person, 240 units high with the feet at 0, and its scale here.</summary>
    const string Person =
        "M-74-165C-74-264 74-264 74-165C74-122 44-106 24-104L54-50L42-42L34-52L36-34H30V0H4V-30H-4V0H-30V-34H-36L-34-52L-42-42L-54-50L-24-104C-44-106-74-122-74-165Z";
    const float PersonScale = 160 / 300f * FigureScale;

    readonly Image _sealImage = new() { TakesHits = false };
    readonly SealGroundView _ground = new(Size * 1.3f);
    readonly SceneObject _sdParent = new("Figure");
    readonly SceneObject _baseObject = new("Seal");
    readonly Sticker _noSealObject = new Sticker("home-seal-empty", DrawEmpty, 12).Sized(Size, Size);
    readonly Sticker _hasSD = new Sticker("home-seal-unit", DrawMark, 8).Sized(52, 52);

    /// <summary>The space that the seal's unit will take. It is shown while the player arranges the seals.</summary>
    readonly Sticker _standingRoom = new Sticker("home-seal-room", DrawRoom, 6) { TakesHits = false }.Sized(
        160 * PersonScale,
        250 * PersonScale
    );

    /// <summary>Makes the whole unit clickable, since most players press its face.</summary>
    readonly Image _figureTouch = new() { Color = SKColors.Transparent };
    readonly SceneObject _room = new("Room");
    readonly Image _boxCollider = new() { Color = SKColors.Transparent };
    readonly DragTrigger _dragTrigger = new();
    readonly Drag _drag = new();
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se, PlayOnEnabled = false };
    string _currentSDObjectName = "";
    string _assetName = "";
    ChipController? _chipController;
    ValueTween<float>? _sdAnimator;
    float _out;
    float _size = 1;
    bool _isWanted;

    public HomeSealView()
    {
        _sealImage.Place.Size = new(Size);
        SetPicture(null);
        _baseObject.Put(_ground, _sealImage);
        _hasSD.Place.AnchoredPosition = new(Size * .36f, -Size * .36f);
        // In front of the background, so that a drag that begins here moves the seal.
        _figureTouch.Place.Size = _standingRoom.Place.Size;
        _room.Place.At(0, 125 * PersonScale - Lower);
        _room.Put(_standingRoom.Hidden(), _figureTouch.Hidden());
        _boxCollider.Object.Put(_room, _baseObject, _hasSD.Hidden(), _noSealObject.Hidden());
        _boxCollider.With(_dragTrigger).With(_drag).Named("Touch");
        _boxCollider.Place.Size = new(Size);
        // Draw units in front of all seals, so that none covers a unit's face.
        _sdParent.Add(new Canvas { OverridesSorting = true, SortingOrder = 1 });
        _sdParent.Place.LocalScale = new Vector3(0);
        Place.LocalScale = new Vector3(1 / HomeWorld.UnitsPerWorld);
        this.With(_audioSource).Put(_boxCollider.Object, _sdParent);
        SetVisibleNoSeal(false);
    }

    public Observable<PointerEvent> OnDragAsObservable => _drag.OnDragAsObservable;
    public Observable<PointerEvent> OnEndDragAsObservable => _drag.OnEndDragAsObservable;
    public Observable<PointerEvent> TapObservable => PointerTrigger.Of(_boxCollider).Clicked;

    public Vector3 GetWorldPosition(Vector2 pointer) => _drag.GetWorldPosition(new(pointer, 0));

    bool HasSD => _hasSD.Object.ActiveSelf;

    protected override void OnEnabled()
    {
        _drag.SetCamera(Camera.Main);
        SetMove(_dragTrigger.Enabled);
    }

    protected override void OnFrame()
    {
        var size = Math.Clamp((Ceiling + Lower - Place.LocalPosition.Y * HomeWorld.UnitsPerWorld) / FigureHeight, SmallestSize, 1);
        if (size == _size)
            return;
        _size = size;
        _room.Place.LocalScale = new Vector3(size);
        _room.Place.AnchoredPosition = new(0, 125 * PersonScale * size - Lower);
        StepOut(_out);
    }

    void SetMove(bool isMove) => _drag.SetMove(Place, isMove, isReset: false, isCenterFocus: true);

    public void SetDraggable(bool isDraggable)
    {
        _boxCollider.TakesHits = true;
        _dragTrigger.Enabled = isDraggable;
        SetMove(isDraggable);
        ShowStandingRoom();
    }

    public void SetColliderEnabled(bool isEnabled) => _boxCollider.TakesHits = isEnabled;

    public void SetVisibleNoSeal(bool isVisible)
    {
        _noSealObject.Object.Active = isVisible;
        SetColliderEnabled(isVisible || HasSD);
    }

    /// <summary>Shows whether the seal's unit can step out.</summary>
    public void SetHasSD(bool has)
    {
        _hasSD.Object.Active = has;
        ShowStandingRoom();
        SetColliderEnabled(has || _noSealObject.Object.ActiveSelf);
    }

    void ShowStandingRoom() => _standingRoom.Object.Active = HasSD && _dragTrigger.Enabled;

    public void SetSeal(string seal, string frontBg)
    {
        _assetName = seal;
        _baseObject.Active = seal.Length > 0;
        if (seal.Length == 0)
            SetPicture(null);
        else
            ShowPicture(seal).Forget();
        _ground.Show(frontBg).Forget();
        SetColliderEnabled(HasSD || _noSealObject.Object.ActiveSelf);
    }

    async Task ShowPicture(string seal)
    {
        var sprite = await LoadTextureAsset(seal, cancellation: Gone);
        // Another seal may have been put here meanwhile.
        if (!IsGone && seal == _assetName)
            SetPicture(sprite);
    }

    /// <summary>An image without a picture would be a white square.</summary>
    void SetPicture(Sprite? sprite) => (_sealImage.Sprite, _sealImage.Object.Active) = (sprite, sprite is not null);

    // --- the unit that steps out

    /// <param name="name">The figure's name; empty to call it back into the seal.</param>
    public void SetVisibleSD(string name, IReadOnlyList<UnitEnum.VARIATION> variations)
    {
        _isWanted = name.Length > 0;
        _audioSource.PlayOneShot(SystemSounds.Data.GetSeData(_isWanted ? SystemSEData.Kind.SELECT_CHARA : SystemSEData.Kind.SELECT));
        if (_isWanted)
            SetSD(name, variations).Forget();
        else
            Animate(0, .15f, Ease.InCubic);
    }

    async Task SetSD(string name, IReadOnlyList<UnitEnum.VARIATION> variations)
    {
        if (name != _currentSDObjectName)
        {
            _sdParent.DestroyAllChildren();
            ReleaseAsset(_currentSDObjectName);
            (_currentSDObjectName, _chipController) = (name, null);
            if (await LoadSpriteAnimationAsset(name, Gone) is not { } template || name != _currentSDObjectName)
                return;
            var figure = vInstantiate(template, _sdParent);
            (figure.Place.LocalPosition, _chipController) = (default, new ChipController());
            figure.Add(_chipController);
            _chipController.Initialize();
            // Mute the figure, which repeats its attack as long as it is out.
            _chipController.seAudioSource.Volume = 0;
        }
        // The player has called it back before it was loaded.
        if (!_isWanted || _chipController is null)
            return;
        Animate(1, .3f, Ease.OutBack);
        _chipController.Play("attack" + GetMotionName(variations), loop: true);
    }

    static string GetMotionName(IReadOnlyList<UnitEnum.VARIATION> variations) =>
        variations.Count == 0 ? "" : UnitEnum.GetAssetSuffix(variations[GameRandom.Next(variations.Count)]);

    void Animate(float to, float seconds, Ease ease)
    {
        _sdAnimator?.Kill();
        _sdAnimator = Tweens.To(() => _out, StepOut, to, seconds).Ease(ease).Unscaled().With(this);
    }

    /// <summary>0: the seal alone. 1: the seal lies on the ground with its unit on it.</summary>
    void StepOut(float amount)
    {
        _out = amount;
        var (place, lying) = (_baseObject.Place, Math.Clamp(amount, 0, 1));
        place.LocalScale = new(float.Lerp(1, Wide * _size, lying), float.Lerp(1, Flat * _size, lying), 1);
        place.AnchoredPosition = new(0, -Lower * lying);
        _sdParent.Place.LocalScale = new Vector3(Math.Max(0, amount) * FigureScale * _size);
        _sdParent.Place.LocalPosition = new(0, -Lower, 0);
        _hasSD.Object.Place.LocalScale = new Vector3(1 - lying);
        _figureTouch.Object.Active = amount > 0;
    }

    static void DrawEmpty(SKCanvas c, SKRect r)
    {
        var edge = Shape.Round(r.Grow(-14), r.Width * .3f);
        c.DrawPath(edge, Ink.Fill(Palette.Night.Fade(.3f)));
        using var dashes = SKPathEffect.CreateDash([22, 16], 0);
        using var line = Ink.Line(SKColors.White, 7);
        line.PathEffect = dashes;
        c.DrawPath(edge, line);
        Sign.Draw(c, Sign.Plus, r.MidX, r.MidY, 76, SKColors.White);
    }

    static void DrawRoom(SKCanvas c, SKRect r)
    {
        var person = Shape.Svg(Person).At(r.MidX, r.Bottom, PersonScale);
        c.DrawPath(person, Ink.Fill(SKColors.White.Fade(.3f)));
        using var dashes = SKPathEffect.CreateDash([16, 12], 0);
        using var line = Ink.Line(SKColors.White, 5);
        line.PathEffect = dashes;
        c.DrawPath(person, line);
        c.DrawPath(
            Shape.Both(Shape.Oval(28, -164, 7, 9)).Plus(Shape.Stroke("M-12-138Q0-126 12-138", 6)).At(r.MidX, r.Bottom, PersonScale),
            Ink.Fill(SKColors.White)
        );
    }

    static void DrawMark(SKCanvas c, SKRect r)
    {
        c.Sticker(Shape.Circle(r.MidX, r.MidY, 21), Ink.Fill(Palette.MintDeep), 4, 2);
        Sign.Draw(c, Sign.Unit, r.MidX, r.MidY, 27, SKColors.White);
    }
}
