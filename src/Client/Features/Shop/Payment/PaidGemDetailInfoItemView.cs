/*
 * Draws one row of the paid gem list, a unit price in yen and a quantity, on a card of fixed size.
 */
namespace Tarvo.View.Shop;

/// <summary>A number of gems with their unit price.</summary>
public sealed class PaidGemDetailInfoItemView : BaseScrollItemView
{
    /// <summary>
    /// PaidGemDetailDialogView works out the list's room from both sizes, so the row has to keep to
    /// them.
    /// </summary>
    public const float Width = 720;
    public const float Height = 80;
    readonly Label _unitPriceText = Ui.Text(Type.Number);
    readonly Label _quantityText = Ui.Text(Type.Number);

    public PaidGemDetailInfoItemView()
    {
        var card = Ui.Card().Holding(Ui.Field(_unitPriceText, _quantityText), new Padding(28, 28, 0, 0));
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    public void UpdateItem(PaidGemDetailDTO detail, int index)
    {
        UpdateItem(index);
        (_unitPriceText.Text, _quantityText.Text) = ($"{detail.UnitPrice}円", $"{detail.Quantity}個");
    }
}
