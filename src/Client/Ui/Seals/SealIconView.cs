/*
 * Builds the icon's parts, lays them out in proportion to its width, and offers clicks and holds
 * as streams of the current seal. The constructor ends with an empty icon; Initialize then
 * connects holds and can add the reflection mask, and SetData fills in a seal. Texts are hidden
 * again by each Initialize and SetData, so an amount has to be set after them. Two separate flags
 * decide what is seen: ShowParts uses Enabled for "is there a seal", and SetNotImplemented uses
 * Active for "is it in the game".
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A seal's icon: one of the player's, with its level and limit breaks, or any seal from the master data.</summary>
public sealed partial class SealIconView : BaseView
{
    /// <summary>
    /// The side at the start. Fit works from the actual size, so a parent may choose another.
    /// </summary>
    public const float Size = 150;

    static readonly ObjectTemplate _reflectionMaskPrefab = ObjectTemplate.Of<ReflectionMaskView>();

    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly Image _frameImage = new() { TakesHits = false };
    readonly SealGroundView _ground = new();
    readonly ClipBox _bgEdge = new();
    readonly Image _typeDecorationImage = new() { TakesHits = false };
    readonly Image _seal = new() { TakesHits = false };
    readonly GrayOutImage _grayOut = new() { Embosses = true };
    readonly SceneObject _sealTransform = new("Seal");
    readonly Image _typeIconImage = new() { TakesHits = false };
    readonly Sticker _favorite = Mark("favorite", Sign.Ribbon, Palette.Coral);
    readonly Sticker _hasUnitSD = Mark("has figure", Sign.Unit, Palette.MintDeep);
    readonly Label _sealLevelText = Ui.Text(Type.Tag);
    readonly Label _amountText = Ui.Text(Type.Tag);
    readonly SealIconLimitBreakView _limitBreakView = new();
    readonly Sticker _notImplementedSealObj = new("no seal yet", DrawUnknown, 8);
    readonly CanvasGroup _canvasGroup = new();
    readonly CustomButton _selectorButton;
    /// <summary>
    /// Stands between the hold input and the listeners, so they stay subscribed when Initialize
    /// replaces the inner subscription.
    /// </summary>
    readonly Signal<SealDTO?> _holdSubject = new();
    /// <summary>
    /// Everything the question mark takes the place of. The texts and marks aren't among them.
    /// </summary>
    readonly SceneObject[] _notImplementedHideObjects;
    IDisposable? _disposable;
    /// <summary>
    /// Null unless Initialize was asked for one, hence the null checks wherever it is used.
    /// </summary>
    ReflectionMaskView? _reflectionMask;

    public SealIconView()
    {
        // The whole card is one button, and shrinks as a whole when it is pressed.
        var card = new Image { Color = SKColors.Transparent }
            .With(new PointerTrigger())
            .Named("Card");
        _selectorButton = Ui.Touchable(card);
        foreach (var part in (Component[])[card, _frameImage, _typeDecorationImage, _notImplementedSealObj])
            part.Place.Stretch();
        _sealTransform.Put(_seal.With(_grayOut));
        _ground.With(_bgEdge);
        card.Put(
            _frameImage.Named("Frame"),
            _ground,
            _typeDecorationImage.Named("Decoration"),
            _sealTransform,
            _typeIconImage.Named("Kind"),
            _favorite.Named("Favorite").Hidden(),
            _hasUnitSD.Named("HasFigure").Hidden(),
            _sealLevelText.Named("Level"),
            _amountText.Named("Amount"),
            _limitBreakView,
            _notImplementedSealObj.Named("NotImplemented").Hidden()
        );
        _notImplementedHideObjects = [_frameImage, _ground, _typeDecorationImage, _sealTransform, _typeIconImage];
        // Connected before the size is set below, so that a resize raised there reaches Fit too.
        Place.Resized += Fit;
        this.With(_canvasGroup).Put(card).Sized(Size, Size);
        HideSealIcon();
    }

    /// <summary>
    /// Sizes follow the width of the area to draw in, so a mark keeps its proportions: 30 wide
    /// gives a factor of 30 / 40 = .75.
    /// </summary>
    static Sticker Mark(string name, string sign, SKColor hue) =>
        new(name, (c, r) => c.Sticker(Shape.Svg(sign).At(r.MidX, r.MidY, r.Width / 40), Ink.Fill(hue), r.Width * .1f, 2), 8);

    static void DrawUnknown(SKCanvas c, SKRect r)
    {
        c.Sticker(Seals.Shape(SealKind.Recovery, r.MidX, r.MidY, r.Width * .48f), Ink.Fill(Palette.Crease), r.Width * .035f, 3);
        c.Text("?", r.MidX, r.MidY, r.Height * .42f, Palette.Quiet, SKTextAlign.Center);
    }

    /// <summary>
    /// Derives each position from the width alone, so the icon is meant to be square. At 150, the
    /// rim is 18, the kind icon 40.5 wide and the two marks 30 wide.
    /// </summary>
    void Fit()
    {
        var size = Place.Size.X;
        var rim = size * .12f;
        _ground.Place.Stretch(rim, rim, rim, rim);
        _notImplementedSealObj.Place.Stretch(rim * .6f, rim * .6f, rim * .6f, rim * .6f);
        // The ground is 150 - 2 × 18 = 114 wide at the default size, and the radius 75 - 18 = 57
        // is half of that, which makes the clip a circle.
        _bgEdge.Radius = size / 2 - rim;
        _ground.Size = size * 1.3f;
        _sealTransform.Place.Stretch();
        // Opposite insets move the picture by 2% of the width without changing its size.
        _seal.Place.Stretch(0, size * .02f, 0, -size * .02f);
        _typeIconImage.Spot(-size * .02f, -size * .02f, size * .27f, size * .27f);
        _favorite.Spot(size * .76f, size * .02f, size * .2f, size * .2f);
        _hasUnitSD.Spot(size * .76f, size * .24f, size * .2f, size * .2f);
        _sealLevelText.AtFoot(size);
        _amountText.AtFoot(size);
        _limitBreakView.Place.Pin(.5f, 0).At(0, -size * .2f);
    }

    // --- taps

    public Observable<SealDTO?> onClick_Icon => _selectorButton.Clicked.Select(_ => _currentSeal);

    /// <summary>Also sent while the icon looks locked.</summary>
    public Observable<SealDTO?> onClick_Icon_WithDisable => _selectorButton.OnClickAsObservableWithDisableFlag().Select(_ => _currentSeal);
    public Observable<SealDTO?> onHold_Icon => _holdSubject;

    /// <summary>The parent of anything that is on the seal itself.</summary>
    public SceneObject SealTransform => _sealTransform;

    /// <summary>
    /// May be called again: the old hold subscription is disposed first, so one hold is sent once.
    /// </summary>
    public void Initialize(bool blocksRaycasts, bool isCreateReflectionMask)
    {
        SetDisposable();
        _disposable?.Dispose();
        // Only the start of a hold counts, not its end. The seal is read at that moment, so a
        // later SetData needs no new subscription.
        _disposable = HoldObservable.Where(static isHeld => isHeld).Subscribe(_ => _holdSubject.Send(_currentSeal));
        _canvasGroup.BlocksHits = blocksRaycasts;
        // Made once and then kept; a later call with false doesn't remove it.
        if (isCreateReflectionMask)
            _reflectionMask ??= vInstantiate(_reflectionMaskPrefab, _sealTransform).Get<ReflectionMaskView>();
        HideTexts();
    }

    /// <summary>
    /// SetData leaves this flag alone, unlike Interactable.
    /// </summary>
    public void SetSelectButtonDisable(bool disable) => _selectorButton.Disable = disable;

    /// <summary>
    /// SetData for an owned seal and HideSealIcon set this as well, so a caller's value lasts only
    /// until then.
    /// </summary>
    public void SetEnableButton(bool enable) => _selectorButton.Interactable = enable;

    // --- texts

    void HideTexts()
    {
        _sealLevelText.Object.Active = _amountText.Object.Active = false;
        _limitBreakView.SetActive(false);
    }

    /// <summary>
    /// Call it after SetData, which hides the amount. Digits are grouped by the current culture, so
    /// 1234 can read ×1,234.
    /// </summary>
    public void SetSealAmount(int num)
    {
        _amountText.Text = $"×{num:N0}";
        _amountText.Object.Active = true;
    }

    public void SetSealAmountColor(SKColorF color) => _amountText.Color = color;

    /// <summary>Shows a question mark for a seal that isn't in the game yet.</summary>
    public void SetNotImplemented(bool notImplemented)
    {
        _notImplementedSealObj.Object.Active = notImplemented;
        foreach (var part in _notImplementedHideObjects)
            part.Active = !notImplemented;
    }

    public void HideSealIcon()
    {
        ShowParts(false);
        HideTexts();
        SetEnableButton(false);
    }

    /// <summary>
    /// Switches the images themselves and not their objects, which leaves Active to
    /// SetNotImplemented.
    /// </summary>
    void ShowParts(bool isShown) => _seal.Enabled = _typeIconImage.Enabled = _frameImage.Enabled = _typeDecorationImage.Enabled = isShown;

    public void StartAnimation() => _reflectionMask?.StartAnimation();

    public void SetObjectActive(bool isActive) => Object.Active = isActive;

    protected override void OnDestroyed()
    {
        _disposable?.Dispose();
        // Keeps a picture that is still loading from being set on the destroyed icon.
        _imageCancelTokenSource?.Cancel();
        base.OnDestroyed();
    }
}
