/*
 * Prepares what the dialog shows for one item box. Initialize must run first: it finds the box's
 * master row through the item, then turns the first row of each reward list into view data with
 * ViewOf.
 */
using Mirel.MVRP.Model;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The possible contents of a box. Each of its lists is represented by its first item.</summary>
public sealed class ItemBoxDetailDialogModel : DialogModel
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    public ItemDTO ItemDTO { get; private set; } = null!;
    public ItemBoxMaster? CurrentItemBoxMaster { get; private set; }
    public IReadOnlyList<ItemBoxRewardItemViewData> ItemBoxRewardItemViewDataInfos { get; private set; } = [];

    public void Initialize(ItemDTO itemDto)
    {
        ItemDTO = itemDto;
        CurrentItemBoxMaster = _itemBoxMasterModel.GetItemBoxMasterByCode(itemDto.ItemMaster.KindCode);
        // An unknown box gives no lists, and the dialog's contents are then empty rather than
        // null.
        var lists = _itemBoxMasterModel.GetItemBoxRewardItemMastersByItemBoxMasterCode(CurrentItemBoxMaster?.Code);
        // Empty lists are skipped because they have no first item: lists of 3, 0 and 1 rows give
        // two entries.
        ItemBoxRewardItemViewDataInfos = [.. (lists?.Values ?? []).Where(items => items.Count > 0).Select(items => ViewOf(items[0]))];
    }

    public ItemBoxRewardItemViewData ViewOf(ItemBoxRewardItemMaster row)
    {
        // For a seal, the item's KindCode is the seal's code.
        var item = _itemMasterModel.GetMasterByCode(row.ItemCode);
        return new()
        {
            ItemMaster = item!,
            SealMaster = item is { IsSeal: true } ? _sealMasterModel.GetSealMaster(item.KindCode) : null,
            ItemAmount = row.ItemAmount,
            Quantity = row.ItemAmount,
        };
    }
}
