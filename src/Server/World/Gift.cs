using Tarvo.Server.Api;

namespace Tarvo.Server.World;

/// <summary>Something on its way to a player: what, how much, and the icon that shows it.</summary>
public sealed record Gift(Call Call, ItemMaster Item, int Amount)
{
    /// <summary>An item's icon unless the thing is a unit or a seal, which show themselves.</summary>
    public RewardItemPartDTO Icon { get; } = new() { ItemCode = Item.Code, Quantity = Amount };

    /// <summary>Gives something else instead, because the player has the thing already; the icon tells.</summary>
    public void Exchange(string itemCode, int amount)
    {
        Call.GrantQuietly(itemCode, amount);
        Icon.ExchangeItems.Add(
            new RewardItemConvertedDTO
            {
                Code = $"{Item.Code}_exchange",
                ItemCode = itemCode,
                ItemAmount = amount,
            }
        );
    }
}
