using Mirel.Engine;
using Tarvo.Data.Master;

namespace Tarvo.Model;

/// <summary>What the player holds of whatever something costs. Gems are counted with the player, not among the items.</summary>
public sealed class Purse
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly ItemModel _itemModel;

    public int GetInventoryItemAmount(ItemMaster itemMaster) =>
        itemMaster.Kind switch
        {
            ItemMaster.ITEM_KIND.PaidGem => _playerDataModel.Gem.Paid,
            ItemMaster.ITEM_KIND.FreeGem => _playerDataModel.Gem.TotalGem,
            _ => _itemModel.GetItemByCode(itemMaster.Code)?.Quantity ?? 0,
        };
}
