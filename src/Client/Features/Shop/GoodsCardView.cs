/*
 * Lays out a shop card and gives derived cards the means to fill it: name, sale term, purchase
 * count, badge and sold-out state. Two touch areas split the taps. The card and its price button
 * report a selection, while the gray cover, shown over goods that are sold out or owned, reports
 * its own taps. Texts that are empty hide their labels.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>A card for goods: picture, name, remaining stock and price. A tap anywhere on it counts.</summary>
public abstract class GoodsCardView : BaseScrollItemView
{
    public const float Width = 331;
    public const float Height = 380;
    public const float PictureSize = 140;
    const float NameWidth = 295;

    protected readonly Image _backgroundImage = new() { TakesHits = false };
    protected readonly CustomButton _priceButton = Ui.Gold("0", size: 32);
    protected readonly Card _card = Ui.Card();
    readonly Image _packImage = new() { TakesHits = false };
    readonly Label _nameText = Ui.Text(Type.Heading with { Wrap = true });
    readonly Label _buyCountText = Ui.Text(Type.Tag);
    readonly Label _resetPeriodMessagesText = Ui.Text(Type.Note);
    readonly Label _termText = Ui.Text(Type.Tag);
    readonly Label _grayOutText = Ui.Text(Type.Great);
    readonly Badge _badge = Ui.Badge();
    /// <summary>
    /// Half-transparent, so the goods stay visible beneath it.
    /// </summary>
    readonly Sticker _grayCover = new("gray cover", static (c, r) => c.DrawPath(Shape.Round(r, 22), Ink.Fill(Palette.Night.Fade(.5f))), 0);
    readonly CustomButton _selectButton;
    readonly CustomButton _grayOutButton;

    /// <param name="icon">The icon of all goods except packs.</param>
    protected GoodsCardView(SceneObject icon)
    {
        _badge.Place.Pin(1, 1).At(-16, -16);
        _badge.Place.Pivot = new(1, 1);
        _card.Put(
            _backgroundImage.Spot(12, 12, 307, 176),
            icon.Spot((Width - PictureSize) / 2, 34, PictureSize, PictureSize),
            _packImage.Spot(45, 16, 240, 172),
            Ui.Row(_termText.High(32)).Aligned(LayoutAlign.MiddleLeft).Spot(24, 20, 160, 32),
            _nameText.Spot(18, 192, NameWidth, 54),
            Ui.Row(_buyCountText.High(32), _resetPeriodMessagesText).Spot(18, 246, NameWidth, 34),
            _priceButton.Spot(26, 290, 279, 68),
            _badge
        );
        _card.Place.Stretch();
        _grayCover.Place.Stretch();
        _grayCover.Put(_grayOutText.Spot(20, 60, Width - 40, 80));
        (_selectButton, _grayOutButton) = (
            Ui.Touchable(_card, CustomButton.SE_TYPE.DECIDE),
            Ui.Touchable(_grayCover, CustomButton.SE_TYPE.CANCEL)
        );
        // The cover comes after the card so that it lies on top and takes the taps while it is
        // shown.
        this.Put(_card, _grayCover.Hidden()).Sized(Width, Height);
    }

    /// <summary>
    /// The price button has its own clicks, so they are merged with the card's to make a tap on
    /// either count as a selection.
    /// </summary>
    public Observable<Unit> SelectObservable => _selectButton.Clicked.Merge(_priceButton.Clicked);
    public Observable<Unit> GrayOutObservable => _grayOutButton.Clicked;

    /// <summary>Disables the card for a confirmation, where its price mustn't look like a button.</summary>
    public virtual void RefuseTaps()
    {
        // Only the look of the price button changes here; the canvas group below is what stops the
        // hits for the whole card.
        var face = _priceButton.Get<ButtonFace>()!;
        (face.Act, face.Color) = (Act.Quiet, SKColors.Transparent);
        this.With(new CanvasGroup { BlocksHits = false });
    }

    /// <param name="assetName">Null unless the goods are a pack.</param>
    public void SetPackImage(string? assetName)
    {
        // Goods without a pack image hide the picture, which also clears what an earlier pack left
        // on a reused card.
        _packImage.Object.Active = assetName is { Length: > 0 };
        if (assetName is { Length: > 0 })
            SetImage(_packImage, assetName).Forget();
    }

    /// <summary>Shrinks a long name first. If that isn't enough, wraps it and aligns it to the left.</summary>
    protected void SetName(string name)
    {
        const float smallest = 20;
        // Back to full size first, because the measurement below depends on the font size and an
        // earlier name may have shrunk it.
        _nameText.FontSize = Type.Heading.Size;
        // Scales the size by the available 291 over the measured width: a name 582 wide gets half
        // the heading size. The lower bound of 1 avoids dividing by zero for an empty name.
        var size = MathF.Floor(Type.Heading.Size * (NameWidth - 4) / Math.Max(1, _nameText.Measure(name).X));
        // Short names would come out larger than the heading and very long ones too small to read,
        // so both ends are clamped.
        _nameText.FontSize = Math.Clamp(size, smallest, Type.Heading.Size);
        _nameText.Text = name;
        // A height above 1.9 font sizes means at least two lines. At size 20 the limit is 38.
        _nameText.Align = _nameText.Measure(name, NameWidth).Y > _nameText.FontSize * 1.9f ? TextAlign.MiddleLeft : TextAlign.Centered;
    }

    protected void SetTerms(DateTime? end, ShopEnum.ResetKindType reset)
    {
        Show(_termText, SaleTerm.Text("あと", end));
        // A reset value outside the enum, or one without a label, gives an empty text and so hides
        // the label.
        Show(_resetPeriodMessagesText, System.Enum.IsDefined(reset) ? reset.GetValue<string>("LABEL") ?? "" : "");
    }

    protected void SetCount(string text, SKColor plate)
    {
        _buyCountText.Style = Type.Tag with { Plate = plate };
        Show(_buyCountText, text);
    }

    /// <summary>
    /// Null and kinds not listed here give an empty badge text.
    /// </summary>
    protected void SetBadge(ShopEnum.BADGE_KIND? kind) =>
        _badge.Text = kind switch
        {
            ShopEnum.BADGE_KIND.FREE => "無料",
            ShopEnum.BADGE_KIND.NEW => "NEW",
            ShopEnum.BADGE_KIND.HOT => "人気",
            _ => "",
        };

    protected void SetGrayOut(bool isSoldOut, bool isOwned)
    {
        // Owned wins over sold out when both are true. The text is set even if the cover stays
        // hidden.
        _grayOutText.Text = isOwned ? "所持済" : "購入済";
        _grayCover.Object.Active = isSoldOut || isOwned;
        _priceButton.Interactable = !(isSoldOut || isOwned);
    }

    /// <summary>
    /// An empty label is deactivated as well as cleared, so that its plate isn't left showing.
    /// </summary>
    static void Show(Label label, string text) => (label.Text, label.Object.Active) = (text, text.Length > 0);
}
