namespace Tarvo.Model;

/// <summary>So much of an item, as a step asks for it, beside the player's own record of that item.</summary>
public readonly record struct Cost(ItemDTO Item, int Amount)
{
    public bool IsOwned => Item.Quantity >= Amount;

    /// <summary>An item that the player never had counts as none.</summary>
    public static Cost[] Of(IEnumerable<ItemAmountMaster>? rows, ItemModel itemModel) =>
        [.. (rows ?? []).Select(row => new Cost(itemModel.GetItemByCode(row.ItemCode)!, row.ItemAmount))];
}
