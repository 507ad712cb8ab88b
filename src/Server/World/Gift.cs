using Tarvo.Server.Api;
using Tarvo.Server.Content;

namespace Tarvo.Server.World;

/// <summary>Something on its way to a player: what, how much, and the icon that shows it.</summary>
public sealed record Gift(Call Call, ItemMaster Item, int Amount)
{
    const int GemsForSecondCopy = 30;

    /// <summary>An item's icon unless the thing is a unit or a seal, which show themselves.</summary>
    public RewardItemPartDTO Icon { get; } = new() { ItemCode = Item.Code, Quantity = Amount };

    /// <summary>When the player ordered it, which may have been in an earlier round of what it belongs to.</summary>
    public DateTimeOffset OrderedAt { get; init; } = Call.Moment;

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
        if (TakeOnce(isNew: !owned.Contains(Item.KindCode)))
            owned.Add(Item.KindCode);
        return Icon.IsNew;
    }

    /// <summary>One copy is all that a player can have of it. A player who has it gets gems instead.</summary>
    public bool TakeOnce(bool isNew)
    {
        Icon.IsNew = isNew;
        Took(1);
        if (!isNew)
            Exchange(Codes.FreeGem, GemsForSecondCopy);
        // A list of rewards leaves the titles of an answer out.
        IsToldApart = isNew && !Item.IsTitle;
        return isNew;
    }
}
