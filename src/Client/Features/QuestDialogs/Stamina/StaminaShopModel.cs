using Mirel.Engine;

namespace Tarvo.Model.Shared;

/// <summary>Buys stamina for gems, or gets it out of an item. The stamina itself comes with the answer's head.</summary>
public sealed class StaminaShopModel : BaseModel
{
    [Inject]
    readonly ItemModel _itemModel;

    /// <summary>A call that failed has been told of, and changes nothing.</summary>
    public async Task BuyStamina(int count)
    {
        if (await new ShopProxy(this).BuyStamina(count) is not { } answer)
            return;
        PlayerData.UpdateData(answer.Player);
        PlayerData.UpdateGem(answer.Gem);
    }

    /// <inheritdoc cref="BuyStamina"/>
    public async Task AddStaminaByItem(string itemCode, int count)
    {
        if (await new ShopProxy(this).AddStaminaByItem(itemCode, count) is not { } player)
            return;
        PlayerData.UpdateData(player);
        if (_itemModel.GetItemByCode(itemCode) is { } item)
            item.Quantity -= count;
    }
}
