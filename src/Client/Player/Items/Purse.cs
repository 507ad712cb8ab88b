namespace Tarvo.Model;

/// <summary>The amount that the player has of any item. Gems and stamina are counted separately from the other items.</summary>
public sealed class Purse
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly ItemModel _itemModel;

    public int GetInventoryItemAmount(ItemMaster? itemMaster) =>
        itemMaster is null ? 0 : OutsideTheBag(itemMaster) ?? _itemModel.GetItemByCode(itemMaster.Code)?.Quantity ?? 0;

    /// <summary>Returns a record for display, even if the player has never had the item.</summary>
    public ItemDTO RecordOf(ItemMaster itemMaster) =>
        OutsideTheBag(itemMaster) is { } amount
            ? new(itemMaster) { Quantity = amount }
            : _itemModel.GetItemByCode(itemMaster.Code) ?? new(itemMaster);

    /// <summary>Prices in free gems can be paid with both kinds of gems.</summary>
    int? OutsideTheBag(ItemMaster itemMaster) =>
        itemMaster.Kind switch
        {
            ItemMaster.ITEM_KIND.Stamina => _playerDataModel.Player.Stamina,
            ItemMaster.ITEM_KIND.PaidGem => _playerDataModel.Gem.Paid,
            ItemMaster.ITEM_KIND.FreeGem => _playerDataModel.Gem.TotalGem,
            _ => null,
        };
}
