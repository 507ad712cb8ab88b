using Tarvo.Server.Api;

namespace Tarvo.Server.World;

/// <summary>Something on its way to a player: what, how much, and the icon that shows it.</summary>
public sealed record Gift(Call Call, ItemMaster Item, int Amount)
{
    /// <summary>An item's icon unless the thing is a unit or a seal, which show themselves.</summary>
    public RewardItemPartDTO Icon { get; } = new() { ItemCode = Item.Code, Quantity = Amount };

    /// <summary>The caller shows the icon, so the amount belongs into no total of the answer.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Another part of the answer tells of it, and a client adds that to the icons.</summary>
    public bool IsToldApart { get; set; }

    /// <summary>Says how much of the amount the player had room for.</summary>
    public void Took(int amount) => (Icon.Quantity, Icon.SurplusQuantity) = (amount, Amount - amount);

    /// <summary>Gives something else instead of one copy, because the player has the thing already; the icon tells.</summary>
    public void Exchange(string itemCode, int amount) =>
        Icon.ExchangeItems.Add(
            new RewardItemConvertedDTO
            {
                Code = $"{Item.Code}_exchange",
                ItemCode = itemCode,
                ItemAmount = Call.GrantQuietly(itemCode, amount).Icon.Quantity,
            }
        );

    /// <summary>Adds something that a player has once or not at all.</summary>
    /// <returns>Whether it is new.</returns>
    public bool AddTo(List<string> owned)
    {
        Icon.IsNew = !owned.Contains(Item.KindCode);
        if (Icon.IsNew)
            owned.Add(Item.KindCode);
        Took(Icon.IsNew ? 1 : 0);
        // A list of rewards leaves the titles of an answer out.
        IsToldApart = !Item.IsTitle;
        return Icon.IsNew;
    }
}
