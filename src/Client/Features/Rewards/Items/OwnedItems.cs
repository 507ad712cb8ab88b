using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Model;

/// <summary>How many of a thing the player has, also of stamina and gems, which are no items of the bag.</summary>
public sealed class OwnedItems
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public ItemDTO Of(ItemMaster master) =>
        master.Kind switch
        {
            ItemMaster.ITEM_KIND.Stamina => new(master) { Quantity = _playerDataModel.Player.Stamina },
            ItemMaster.ITEM_KIND.FreeGem => new(master) { Quantity = _playerDataModel.Gem.TotalGem },
            _ => _itemModel.GetItemByCode(master.Code) ?? new(master),
        };
}
