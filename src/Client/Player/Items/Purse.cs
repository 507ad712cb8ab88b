namespace Tarvo.Model;

/// <summary>How much the player holds of a thing. Gems and stamina are counted with the player, not among the items.</summary>
public sealed class Purse
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly ItemModel _itemModel;

    public int GetInventoryItemAmount(ItemMaster? itemMaster) =>
        itemMaster is null ? 0 : OutsideTheBag(itemMaster) ?? _itemModel.GetItemByCode(itemMaster.Code)?.Quantity ?? 0;

    /// <summary>A record to show, also of what the player has never had.</summary>
    public ItemDTO RecordOf(ItemMaster itemMaster) =>
        OutsideTheBag(itemMaster) is { } amount
            ? new(itemMaster) { Quantity = amount }
            : _itemModel.GetItemByCode(itemMaster.Code) ?? new(itemMaster);

    /// <summary>What costs free gems may be paid with both kinds.</summary>
    int? OutsideTheBag(ItemMaster itemMaster) =>
        itemMaster.Kind switch
        {
            ItemMaster.ITEM_KIND.Stamina => _playerDataModel.Player.Stamina,
            ItemMaster.ITEM_KIND.PaidGem => _playerDataModel.Gem.Paid,
            ItemMaster.ITEM_KIND.FreeGem => _playerDataModel.Gem.TotalGem,
            _ => null,
        };
}
