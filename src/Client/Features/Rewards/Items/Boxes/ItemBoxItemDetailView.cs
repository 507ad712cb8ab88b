/*
 * Adds the owned quantity, written with digit grouping, to the icon, name and description that
 * ItemBoxContentView provides.
 */
namespace Tarvo.View.Shared;

public sealed class ItemBoxItemDetailView : ItemBoxContentView
{
    readonly Label _quantity = Ui.Text(Type.Number);

    public ItemBoxItemDetailView(Component icon) => Lay(icon, 12, _name, Ui.Field("所持数", _quantity));

    public void SetItem(ItemMaster item, int owned) =>
        (_name.Text, _description.Text, _quantity.Text) = (item.Name, item.Description, $"{owned:N0}");
}
