/*
 * Lays out the card of one offer and fits its texts and button to the player's points. A subclass
 * calls Show to build the card from its icons and lines, and SetOffer to fill in the numbers,
 * which can be repeated whenever they change. Taps come out as two streams, one for the enabled
 * button and one for the disabled one, so that a refused tap can still be explained.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>The base of offers for points: the price, how often the offer is still available, and the button to take it.</summary>
public abstract class ExchangeListItemView : BaseView
{
    const float IconSize = 124;

    readonly Label _pointText = Ui.Text(Type.Number with { Size = 32 }, "", TextAlign.MiddleRight);
    readonly Label _limitText = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    readonly Label _sealCautionary = Ui.Text(Type.Note with { Size = 20 }, "", TextAlign.MiddleLeft);
    readonly CustomButton _exchangeButton = Ui.Gold("交換", size: 32);

    public Observable<Unit> ExchangeButtonObservable => _exchangeButton.Clicked;
    public Observable<Unit> ExchangeButtonNotInteractableObservable => _exchangeButton.OnPointerClickWhenNotInteractableObservable();

    public void HideButton() => _exchangeButton.Object.Active = false;

    /// <summary>Builds the card from the icons of the offer's rewards and the lines about it.</summary>
    protected void Show(SceneObject[] icons, params Component[] lines)
    {
        var about = Ui.Column([.. lines.Append(_sealCautionary).Select(static line => line.FillAcross().Object)]).Gap(2);
        var price = Ui.Column(_pointText.FillAcross(), _limitText.FillAcross()).Gap(4).Wide(200);
        var card = Ui.Card()
            .Holding(Ui.Row(icons).Put(about.Grow(), price, _exchangeButton.Sized(160, 84)).Gap(20), new Padding(24, 28, 8, 8));
        this.Put(card.Placed(static p => p.Stretch())).Sized(1092, 168);
    }

    protected static SceneObject Framed(Component icon, float ownSize)
    {
        // Scales the icon to the frame instead of laying it out anew: with an ownSize of 248 the
        // scale is 124 / 248 = 0.5. So ownSize must be the icon's real size, and not 0.
        icon.Place.LocalScale = new(IconSize / ownSize, IconSize / ownSize, 1);
        return new LayoutElement().Wide(IconSize).High(IconSize).Put(icon);
    }

    /// <summary>Returns the name, or what is missing if the row has none.</summary>
    protected static string Or(string name, string missing) => name.Length > 0 ? name : missing;

    protected void SetOffer(GachaCeilingItemMaster offer, int inventoryPoint, int exchangeCount, string sealCaution = "")
    {
        // A limit of 0 means no limit; the 1 then only keeps the button enabled, and its text is
        // hidden below. With a limit of 3 and 2 exchanges made, 1 remains.
        var remaining = offer.ExchangeLimit == 0 ? 1 : offer.ExchangeLimit - exchangeCount;
        _pointText.Text = $"{inventoryPoint}/{offer.RequiredPoint}";
        _pointText.Color = inventoryPoint < offer.RequiredPoint ? Palette.CoralDeep : Palette.Plum;
        _exchangeButton.Interactable = remaining > 0 && inventoryPoint >= offer.RequiredPoint;
        _limitText.Object.Active = offer.ExchangeLimit > 0;
        _limitText.Text = $"交換上限 あと{remaining}回";
        (_sealCautionary.Text, _sealCautionary.Object.Active) = (sealCaution, sealCaution.Length > 0);
    }
}
