/*
 * Draws one cell of the album: a cover if it has no master, otherwise the front or back picture
 * with a ground, a number and a reflection. Initialize stores the master and whether the seal is
 * missing, sets up all that needs no loading, and then waits for both pictures. ChangeSide reads
 * only those two stored values, so it can run while the pictures are still loading. The buttons
 * send the stored master too.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Model.SealPictorialBook;
using Tarvo.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>A place of the album: the front or back of its seal, greyed out if the player doesn't have it, or a cover.</summary>
public sealed class SealView : BaseView
{
    public const float SEAL_SIZE = 145;
    public const float Width = 216;
    public const float Height = 160;

    static readonly ObjectTemplate _reflection = ObjectTemplate.Of<ReflectionMaskView>();

    readonly Image _frontImage = new();
    readonly Image _backImage = new();
    readonly GrayOutImage _frontGrayOut = new() { Embosses = true };
    readonly GrayOutImage _backGrayOut = new() { Embosses = true };
    readonly Sticker _unknownCover = new("album cover", static (c, r) => BookArt.Cover(c, r, false)) { TakesHits = true };
    readonly CustomButton _frontImageButton;
    readonly CustomButton _backImageButton;
    readonly CustomButton _unknownCoverButton;
    readonly SealGroundView _ground = new(SEAL_SIZE * 1.3f);
    readonly Label _number = Ui.Text(Type.Small with { LineSpacing = 0 });
    readonly ReflectionMaskView _reflectionAnimation;
    SealMaster? _currentSealMaster;
    bool _isNotObtaining;

    public SealView()
    {
        _frontImageButton = Ui.Touchable(_frontImage.With(_frontGrayOut));
        _backImageButton = Ui.Touchable(_backImage.With(_backGrayOut));
        _unknownCoverButton = Ui.Touchable(_unknownCover);
        _reflectionAnimation = _reflection.Copy<ReflectionMaskView>(_frontImage.Object);
        var slot = BookArt.Slot();
        slot.Place.Stretch();
        const float left = 6;
        // (160 - 145) / 2 = 7.5 centres the seal in the height. The cover has no number beside it,
        // so it is centred across as well, at (216 - 145) / 2 = 35.5. The number gets the 216 -
        // 145 - 6 - 8 = 57 that remain.
        const float top = (Height - SEAL_SIZE) / 2;
        this.Put(
                slot,
                _ground.Spot(left, top, SEAL_SIZE, SEAL_SIZE),
                _frontImage.Spot(left, top, SEAL_SIZE, SEAL_SIZE),
                _backImage.Spot(left, top, SEAL_SIZE, SEAL_SIZE),
                _unknownCover.Spot((Width - SEAL_SIZE) / 2, top, SEAL_SIZE, SEAL_SIZE),
                _number.Spot(left + SEAL_SIZE, 0, Width - SEAL_SIZE - left - 8, Height)
            )
            .Sized(Width, Height);
    }

    public Observable<SealMaster?> FrontImageButtonObservable => _frontImageButton.Clicked.Select(_ => _currentSealMaster);
    public Observable<SealMaster?> BackImageButtonObservable => _backImageButton.Clicked.Select(_ => _currentSealMaster);
    /// <summary>
    /// The cover is active only while there is no master, so a click on it sends null.
    /// </summary>
    public Observable<SealMaster?> UnknownCoverButtonObservable => _unknownCoverButton.Clicked.Select(_ => _currentSealMaster);

    /// <summary>Completes when the pictures have loaded, or loading was cancelled.</summary>
    public async Task Initialize(SealCell seal, bool isBackSide, CancellationToken cancellationToken)
    {
        var master = seal.Master;
        (_currentSealMaster, _isNotObtaining) = (master, seal.Seal is null);
        var isToCome = seal.Order is { UnImplement: true };
        _unknownCover.Show(("album cover", isToCome), (c, r) => BookArt.Cover(c, r, isToCome));
        _unknownCover.Object.Active = master is null;
        // Padded to three digits: a SortOrder of 7 gives 007.
        _number.Text = master is null ? "" : $"No.\n{master.SortOrder:000}";
        _number.Color = _isNotObtaining ? Palette.Haze : Palette.Plum;
        (_frontImage.Color, _backImage.Color) = (SKColors.Transparent, SKColors.Transparent);
        // Chosen before the pictures are there. Both images are transparent by now, so a picture
        // from an earlier call can't be seen while the new one loads.
        ChangeSide(isBackSide);
        _ground.Clear();
        if (master is null)
            return;
        // Both loads start before the first await, so the back doesn't have to wait for the front.
        var front = LoadTextureAsset(master.FrontName, cancellation: cancellationToken);
        var back = LoadTextureAsset(master.BackName, cancellation: cancellationToken);
        var (frontSprite, backSprite) = (await front, await back);
        // Things may have changed during the await. Without this check, a cancelled load would
        // still put its pictures here.
        if (cancellationToken.IsCancellationRequested || IsGone)
            return;
        Show(_frontImage, frontSprite);
        Show(_backImage, backSprite);
        // The ground isn't awaited, so the returned task can complete before it has appeared.
        _ground.Show(master.FrontBGName).Forget();
        EnableSealDisplayMode(!_isNotObtaining);
        if (!_isNotObtaining)
            _reflectionAnimation.StartAnimation();
    }

    /// <summary>A missing seal is only a faint print on the paper.</summary>
    void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Color =
            sprite is null ? SKColors.Transparent
            : _isNotObtaining ? SKColors.White.Fade(.45f)
            : SKColors.White;
    }

    /// <summary>
    /// Without a master both sides are off, which leaves the cover alone. The ground goes with the
    /// front only. The reflection's own switch depends just on whether the player has the seal, but
    /// it sits on the front image's object and so disappears with it when the back is shown.
    /// </summary>
    public void ChangeSide(bool isBackSide)
    {
        var hasSeal = _currentSealMaster is not null;
        _frontImage.Object.Active = _ground.Object.Active = hasSeal && !isBackSide;
        _backImage.Object.Active = hasSeal && isBackSide;
        _reflectionAnimation.Object.Active = !_isNotObtaining;
        EnableSealDisplayMode(!_isNotObtaining);
    }

    /// <summary>False for a seal that the player doesn't have: it is greyed out, and nothing moves.</summary>
    public void EnableSealDisplayMode(bool isEnable)
    {
        _frontGrayOut.EnableGrayOut(!isEnable);
        _backGrayOut.EnableGrayOut(!isEnable);
        _ground.SetOwned(isEnable);
    }
}
