/*
 * Lays out the large view of one seal and shows what Initialize is given. The constructor builds
 * the layout once; Initialize may run again to refill it, as it does when the presenter returns
 * from the list of places. For a seal that the player doesn't have, both sides are grey, the limit
 * break row is hidden and the preview is locked.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>Both sides of a seal, large.</summary>
public sealed class SealLookDialogView : DialogView
{
    const float Width = 1240;
    const float Height = 880;
    /// <summary>
    /// Both pictures keep 110 from their edge of the panel. The front spans 110 to 570 and the back
    /// starts at 1240 - 110 - 460 = 670, which leaves 100 between them.
    /// </summary>
    const float ArtSize = 460;

    readonly CustomButton _close = new OutsideButton();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _reverseLookupButton = Ui.Secondary("入手できる場所", size: 30);
    readonly CustomButton _previewButton = Ui.Secondary("ながめる");
    readonly CustomButton _detailButton = Ui.Primary("くわしく");
    readonly Label _nameVersionText = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Label _nameText = Ui.Text(Type.Heading with { Size = 44 });
    readonly Label _aboutText = Ui.Text(Type.Small);
    readonly Image _frontImage = new() { TakesHits = false };
    readonly Image _backImage = new() { TakesHits = false };
    readonly GrayOutImage _frontGrayOutImage = new() { Embosses = true };
    readonly GrayOutImage _backGrayOutImage = new() { Embosses = true };
    /// <summary>
    /// Made with 1.3 times the art size, 598 for 460. It comes before the front image in the panel,
    /// so it lies behind it.
    /// </summary>
    readonly SealGroundView _ground = new(ArtSize * 1.3f);
    readonly SealIconLimitBreakView _limitBreakRootObject = new(36);

    public SealLookDialogView()
    {
        // Added before the body, so that the panel lies over it.
        this.Put(_close.Named("Outside"));
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var buttons = Ui.Buttons(_closeButton, _reverseLookupButton, _previewButton, _detailButton);
        buttons.Place.Pin(.5f, 0).At(0, 48).Sized(Width - 110, 100);
        // The limit break row is 144 wide, so Width / 2 - 72 centres it. Its top at 672 is 16
        // below the pictures, which end at 196 + 460 = 656.
        Body(
            Ui.Panel(
                    "シール",
                    _nameVersionText.Spot(60, 66, Width - 120, 36),
                    _nameText.Spot(60, 100, Width - 120, 60),
                    _aboutText.Spot(60, 160, Width - 120, 36),
                    _ground.Spot(110, 196, ArtSize, ArtSize),
                    _frontImage.With(_frontGrayOutImage).Spot(110, 196, ArtSize, ArtSize),
                    _backImage.With(_backGrayOutImage).Spot(Width - 110 - ArtSize, 196, ArtSize, ArtSize),
                    _limitBreakRootObject.Spot(Width / 2 - 72, 672, 144, 36),
                    buttons
                )
                .Sized(Width, Height)
        );
    }

    /// <summary>Sent by the close button, or on a tap outside the dialog.</summary>
    public Observable<Unit> OnCloseObservable => _close.Clicked.Merge(_closeButton.Clicked);
    /// <summary>
    /// Plain clicks are enough here, since Initialize doesn't lock this button.
    /// </summary>
    public Observable<Unit> OnDetailButtonObservable => _detailButton.Clicked;

    // These also send while they are locked, so that the player is told why.
    public Observable<bool> OnReverseLookupButtonObservable => _reverseLookupButton.OnClickAsObservableWithDisableFlag();
    public Observable<bool> OnPreviewButton => _previewButton.OnClickAsObservableWithDisableFlag();

    /// <summary>
    /// Opens the base's InitAnimation to the presenter, which calls it before it shows the hidden
    /// dialog again.
    /// </summary>
    public void CallInitAnimation() => InitAnimation();

    /// <param name="seal">Null if the player doesn't have it.</param>
    public void Initialize(SealDTO? seal, SealMaster master, bool isPossibleReverseLookup)
    {
        var isOwned = seal is not null;
        _limitBreakRootObject.SetActive(isOwned);
        _limitBreakRootObject.Initialize(seal);
        _nameVersionText.Text = $"【{master.SecondName}】";

        (_nameText.Text, _aboutText.Text) = (master.Name, master.Description);
        _frontGrayOutImage.EnableGrayOut(!isOwned);
        _backGrayOutImage.EnableGrayOut(!isOwned);
        _reverseLookupButton.Disable = !isPossibleReverseLookup;
        _previewButton.Disable = !isOwned;
        // Neither picture is awaited, so the texts and locks don't wait for them. Gone ties the
        // loading to the life of the dialog.
        SetImage(_frontImage, master.FrontName, cancellation: Gone).Forget();
        SetImage(_backImage, master.BackName, cancellation: Gone).Forget();
        _ground.Show(master.FrontBGName, isOwned).Forget();
    }
}
