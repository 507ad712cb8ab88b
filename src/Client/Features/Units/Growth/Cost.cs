namespace Tarvo.Model;

/// <summary>The amount of an item that a step costs, with the player's own record of that item.</summary>
public readonly record struct Cost(ItemDTO Item, int Amount)
{
    public bool IsOwned => Item.Quantity >= Amount;

    /// <summary>An item that the player has never had counts as 0.</summary>
    public static Cost[] Of(IEnumerable<ItemAmountMaster>? rows, ItemModel itemModel) =>
        [.. (rows ?? []).Select(row => new Cost(itemModel.GetItemByCode(row.ItemCode)!, row.ItemAmount))];
}
