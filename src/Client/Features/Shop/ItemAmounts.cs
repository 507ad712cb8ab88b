namespace Tarvo.Model.Master;

static class ItemAmounts
{
    /// <summary>Returns the items that the rows grant. Leaves out unknown ones, which the lookup has logged.</summary>
    public static List<(ItemMaster Item, int Amount)> WithAmounts(this ItemMasterModel items, IEnumerable<ItemAmountMaster> rows) =>
        items.WithAmounts(rows.Select(static row => (row.ItemCode, row.ItemAmount)));

    public static List<(ItemMaster Item, int Amount)> WithAmounts(
        this ItemMasterModel items,
        IEnumerable<(string ItemCode, int ItemAmount)> rows
    ) => [.. from row in rows let item = items.GetMasterByCode(row.ItemCode) where item is not null select (item, row.ItemAmount)];
}
