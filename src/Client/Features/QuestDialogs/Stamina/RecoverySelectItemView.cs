/*
 * Draws one row of the stamina dialog as a card with fixed places for picture, name, quantity,
 * gain and button. Initialize fills the whole row, while SetQuantity renews just the amount when
 * gems or items change.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A way to restore stamina: its price, the player's amount, and the stamina that it gives.</summary>
public sealed class RecoverySelectItemView : BaseView
{
    readonly Image _itemImage = new() { TakesHits = false };
    readonly Label _itemNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _quantityText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _recoveryValueText = Ui.Text(Type.Heading with { Size = 36, Color = Palette.MintDeep }, "", TextAlign.MiddleRight);
    readonly CustomButton _useButton = Ui.Secondary("使う");

    public RecoverySelectItemView()
    {
        var card = Ui.Card(
            _itemImage.Spot(20, 16, 100, 100),
            _itemNameText.Spot(142, 18, 390, 52),
            _quantityText.Spot(142, 72, 380, 42),
            _recoveryValueText.Spot(540, 40, 130, 52),
            _useButton.Spot(694, 24, 200, 84)
        );
        card.Place.Stretch();
        this.Put(card).Sized(920, 132);
    }

    public Observable<Unit> ClickButtonObservable => _useButton.Clicked;

    /// <summary>
    /// A cost of 1 is shown as "×1" after the name, and a gain of 50 as "+50". The picture is
    /// loaded without waiting, so the texts do not depend on it.
    /// </summary>
    public void Initialize(ItemMaster itemMaster, int cost, int quantity, int recoveryValue)
    {
        _itemNameText.Text = $"{itemMaster.Name}×{cost}";
        _recoveryValueText.Text = $"+{recoveryValue}";
        SetQuantity(quantity);
        SetImage(_itemImage, itemMaster.AssetName).Forget();
    }

    /// <summary>
    /// N0 groups the digits and shows no decimals: 12345 becomes 12,345 where the culture uses
    /// commas.
    /// </summary>
    public void SetQuantity(int quantity) => _quantityText.Text = $"所持数 {quantity:N0}";
}
