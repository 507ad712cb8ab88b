namespace Tarvo.Model.Shared;

/// <summary>Buys stamina for gems, or gets it out of an item. The stamina itself comes with the answer's head.</summary>
public sealed class StaminaShopModel : BaseModel
{
    [Inject]
    readonly ItemModel _itemModel;

    /// <returns>False for a call that failed; it has been told of, and changes nothing.</returns>
    public async Task<bool> BuyStamina(int count)
    {
        if (await new ShopProxy(this).BuyStamina(count) is not { } answer)
            return false;
        PlayerData.UpdateData(answer.Player);
        PlayerData.UpdateGem(answer.Gem);
        return true;
    }

    /// <inheritdoc cref="BuyStamina"/>
    public async Task<bool> AddStaminaByItem(string itemCode, int count)
    {
        if (await new ShopProxy(this).AddStaminaByItem(itemCode, count) is not { } player)
            return false;
        PlayerData.UpdateData(player);
        if (_itemModel.GetItemByCode(itemCode) is { } item)
            _itemModel.UpdateItems([new(item.ItemMaster) { Quantity = item.Quantity - count }]);
        return true;
    }
}
