using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>An offer for points: what it costs, how often it can still be had, and the button to take it.</summary>
public abstract class ExchangeListItemView : BaseView
{
    protected const float IconSize = 124;

    readonly Label _pointText = Ui.Text(Type.Number with { Size = 32 }, "", TextAlign.MiddleRight);
    readonly Label _limitText = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    readonly CustomButton _exchangeButton = Ui.Gold("交換", size: 32);

    protected ExchangeListItemView()
    {
        var card = Ui.Card(
            Contents,
            _pointText.Spot(640, 26, 220, 50),
            _limitText.Spot(620, 84, 240, 36),
            _exchangeButton.Spot(884, 36, 180, 84)
        );
        Contents.Place.Stretch();
        card.Place.Stretch();
        this.Put(card).Sized(1092, 156);
    }

    /// <summary>What the offer brings.</summary>
    protected SceneObject Contents { get; } = new("Contents");
    public Observable<Unit> ExchangeButtonObservable => _exchangeButton.Clicked;
    public Observable<Unit> ExchangeButtonNotInteractableObservable => _exchangeButton.OnPointerClickWhenNotInteractableObservable();

    public void HideButton() => _exchangeButton.Object.Active = false;

    protected void SetOffer(GachaCeilingItemMaster offer, int inventoryPoint, int exchangeCount)
    {
        var remaining = offer.ExchangeLimit == 0 ? 1 : offer.ExchangeLimit - exchangeCount;
        _pointText.Text = $"{inventoryPoint}/{offer.RequiredPoint}";
        _pointText.Color = inventoryPoint < offer.RequiredPoint ? Palette.CoralDeep : Palette.Plum;
        _exchangeButton.Interactable = remaining > 0 && inventoryPoint >= offer.RequiredPoint;
        _limitText.Object.Active = offer.ExchangeLimit > 0;
        _limitText.Text = $"交換上限 あと{remaining}回";
    }
}
