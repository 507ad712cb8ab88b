namespace Tarvo.Model.Shared;

/// <summary>Buys stamina with gems or an item. The new stamina itself is in the response headers.</summary>
public sealed class StaminaShopModel : BaseModel
{
    [Inject]
    readonly ItemModel _itemModel;

    /// <returns>False if the request failed. The player has already been told, and nothing has changed.</returns>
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
