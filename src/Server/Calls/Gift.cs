using Tarvo.Server.Content;

namespace Tarvo.Server.Calls;

/// <summary>An item that is being granted to a player, with its amount and icon.</summary>
public sealed record Gift(Call Call, ItemMaster Item, int Amount)
{
    const int GemsForSecondCopy = 30;

    /// <summary>Shows the item, unless the domain that grants it sets the unit or seal itself.</summary>
    public RewardItemPartDTO Icon { get; } = new() { ItemCode = Item.Code, Quantity = Amount };

    /// <summary>When the player ordered it, which may have been in an earlier round.</summary>
    public DateTimeOffset OrderedAt { get; init; } = Call.Moment;

    /// <summary>Whether the caller shows the icon, so that the amount isn't added to the answer's totals.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Whether another part of the answer reports it, which clients add to the icons.</summary>
    public bool IsToldApart { get; set; }

    /// <summary>Sets how much of the amount the player had room for.</summary>
    public void Took(int amount) => (Icon.Quantity, Icon.SurplusQuantity) = (amount, Amount - amount);

    /// <summary>Gives another item in place of one copy, because the player already has it. The icon shows the exchange.</summary>
    public void Exchange(string itemCode, int amount) =>
        Icon.ExchangeItems.Add(
            new RewardItemConvertedDTO
            {
                Code = $"{Item.Code}_exchange",
                ItemCode = itemCode,
                ItemAmount = Call.GrantQuietly(itemCode, amount).Icon.Quantity,
            }
        );

    /// <summary>Adds something that a player can have only once.</summary>
    /// <returns>Whether it is new.</returns>
    public bool AddTo(List<string> owned)
    {
        if (TakeOnce(isNew: !owned.Contains(Item.KindCode)))
            owned.Add(Item.KindCode);
        return Icon.IsNew;
    }

    /// <summary>Takes a single copy, the most that a player can have. A player who already has it gets gems instead.</summary>
    public bool TakeOnce(bool isNew)
    {
        Icon.IsNew = isNew;
        Took(1);
        if (!isNew)
            Exchange(Codes.FreeGem, GemsForSecondCopy);
        // Clients don't list an answer's titles among the rewards, so titles need an icon.
        IsToldApart = isNew && !Item.IsTitle;
        return isNew;
    }
}
