/*
 * Draws a button with a price plate, a balloon for the remaining draws and a cover for when it
 * can't be used. SetFree, SetRequireItem and SetItemAmountText are alternatives that all go
 * through Show, which resets the plate, so that a later call replaces an earlier one. The limit,
 * the balloon and the paid icon are set apart from the price, and clicks leave through OnClick.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>A draw button with its price on the lower edge.</summary>
public sealed class GachaLotButtonView : BaseView
{
    /// <summary>
    /// Chooses only the wording on a disabled button. Whether it is disabled is passed separately.
    /// </summary>
    public enum DISABLE_MESSAGE_TYPE
    {
        None = 0,
        Daily = 1,
    }

    public const float Width = 820;
    public const float Height = 224;
    /// <summary>
    /// The highest owned amount that is written out, since the label is only 130 wide.
    /// </summary>
    const int ShownOwned = 999;

    readonly Image _buttonImage = new();
    readonly CustomButton _button;
    readonly Image _requireItemIcon = new() { TakesHits = false };
    readonly Label _priceText = Ui.Text(Type.OnPicture with { Size = 32 }, "", TextAlign.MiddleRight);
    readonly Label _ownedText = Ui.Text(Type.OnPicture with { Size = 27 }, "", TextAlign.MiddleRight);
    readonly Label _freeItemText = Ui.Text(Type.OnPicture with { Size = 34, Color = Palette.Gold }, "無料");
    readonly Badge _paidIcon = Ui.Badge("有償");
    readonly Balloon _remainBalloon = Ui.Balloon("", 32);
    readonly Sticker _disabledCover = new(
        "gacha draw off",
        static (c, r) => c.DrawPath(Shape.Round(r, 36), Ink.Fill(Palette.Night.Fade(.95f))),
        0
    );
    readonly Label _disableMessage = Ui.Text(Type.Great with { Size = 40 });

    public GachaLotButtonView()
    {
        var price = new Sticker("gacha price", static (c, r) =>
            c.Sticker(Shape.Round(r, r.Height / 2), Ink.Down(r, Palette.Dusk.Deep(.4f), Palette.Night), 5, 4)
        );
        // The plate and the cover lie on the button's image, so they must not take its taps.
        price.TakesHits = _disabledCover.TakesHits = false;
        _buttonImage.Place.Stretch();
        _button = Ui.Touchable(_buttonImage, CustomButton.SE_TYPE.DECIDE);
        _disabledCover.Place.Stretch(20, 20, 20, 20);
        _disableMessage.Place.Stretch(40, 40, 40, 40);
        _freeItemText.Place.Stretch();
        _paidIcon.Place.Pin(0, .5f).At(-20, 0);
        price.Put(
            _requireItemIcon.Spot(16, 6, 50, 50),
            _priceText.Spot(70, 0, 112, 62),
            _ownedText.Spot(186, 0, 130, 62),
            _freeItemText,
            _paidIcon
        );
        price.Place.Pin(.5f, 0).At(0, -6).Sized(340, 62);
        _buttonImage.Put(_disabledCover.Hidden(), _disableMessage.Hidden(), price);
        _remainBalloon.Place.Pin(0, 1).At(120, -56);
        this.Put(_buttonImage, _remainBalloon).Sized(Width, Height);
    }

    public Observable<Unit> OnClick => _button.Clicked;

    /// <summary>
    /// The message is set even when the button is enabled, but it is hidden then.
    /// </summary>
    public void SetEnableByLimit(bool enable, DISABLE_MESSAGE_TYPE disableType)
    {
        _disabledCover.Object.Active = _disableMessage.Object.Active = !enable;
        _button.Interactable = enable;
        _disableMessage.Text = disableType == DISABLE_MESSAGE_TYPE.Daily ? "本日はもう引きました" : "もう引けません";
    }

    /// <summary>
    /// An empty text hides the balloon.
    /// </summary>
    public void SetRemainBaloonText(string text)
    {
        _remainBalloon.Object.Active = text.Length > 0;
        _remainBalloon.Text = text;
    }

    /// <summary>
    /// Empty texts clear a price that was shown before, and Show hides the icon.
    /// </summary>
    public void SetFree() => Show(isFree: true, "", "");

    public void SetRequireItem(string itemAssetName, int amount)
    {
        Show(isFree: false, $"{amount:N0}", "");
        SetImage(_requireItemIcon, itemAssetName).Forget();
    }

    /// <summary>For tickets, also shows how many the player has.</summary>
    public void SetItemAmountText(string itemAssetName, int amount, int require)
    {
        // An amount of 999 is shown as it is, while 1,000 becomes "+999".
        Show(isFree: false, $"{require:N0}", amount > ShownOwned ? $"所持 +{ShownOwned}" : $"所持 {amount:N0}");
        // The amount turns coral if it doesn't cover the price. The button stays enabled, because
        // only the limit disables it.
        _ownedText.Color = amount < require ? Palette.Coral.Light(.3f) : Palette.Paper;
        SetImage(_requireItemIcon, itemAssetName).Forget();
    }

    void Show(bool isFree, string price, string owned)
    {
        _freeItemText.Object.Active = isFree;
        _requireItemIcon.Object.Active = !isFree;
        (_priceText.Text, _ownedText.Text) = (price, owned);
        // Centre a price that is alone.
        var shift = owned.Length > 0 ? 0 : 60;
        // The icon is at 16 beside an owned amount, and at 76 without one. The price moves by the
        // same 60, from 70 to 130, so the gap between them stays.
        _requireItemIcon.Spot(16 + shift, 6, 50, 50);
        _priceText.Spot(70 + shift, 0, 112, 62);
    }

    public void SetButtonImage(string assetName) => SetImage(_buttonImage, assetName).Forget();

    public void SetPaidIcon(bool enable) => _paidIcon.Object.Active = enable;
}
