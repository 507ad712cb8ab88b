/*
 * Shows one purchased item in a row with its icon and name, followed by either the bought number
 * or the owned amount before and after. Whether AfterQuantity is null decides between the two, and
 * the icon is supplied and filled by the caller.
 */
using SkiaSharp;

namespace Tarvo.View.Shop;

public sealed class MiniPurchasedShopItemView : BaseView
{
    public const float IconSize = 88;

    /// <param name="AfterQuantity">Null for units and seals, which aren't counted.</param>
    public sealed record PurchasedItemData(ItemMaster Item, int BuyCount, int? AfterQuantity);

    static readonly SKColor _buyColor = new(0, 142, 255);
    readonly Label _shopItemNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _quantityText = Ui.Text(Type.Number with { Color = _buyColor });
    readonly Label _itemBeforeText = Ui.Text(Type.Number);
    readonly Label _itemAfterText = Ui.Text(Type.Number with { Color = _buyColor });
    readonly SceneObject _beforeAfterParent;

    public MiniPurchasedShopItemView(Component icon)
    {
        _beforeAfterParent = Ui.BeforeAfter(_itemBeforeText, _itemAfterText);
        Ui.Card()
            .Holding(Ui.Row(icon.Wide(IconSize).High(IconSize), _shopItemNameText.Grow(), _quantityText, _beforeAfterParent))
            .Object.Add(this);
    }

    /// <summary>
    /// The amount before is derived: 15 afterwards with 5 bought shows 10 and 15. With a null
    /// AfterQuantity both texts come out empty, and their group is hidden in favor of ×5.
    /// </summary>
    public void SetContent(PurchasedItemData data)
    {
        (_shopItemNameText.Text, _quantityText.Text) = (data.Item.Name, $"×{data.BuyCount}");
        (_itemBeforeText.Text, _itemAfterText.Text) = ($"{data.AfterQuantity - data.BuyCount:#,0}", $"{data.AfterQuantity:#,0}");
        (_quantityText.Object.Active, _beforeAfterParent.Active) = (data.AfterQuantity is null, data.AfterQuantity is not null);
    }
}
