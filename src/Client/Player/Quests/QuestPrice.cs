namespace Tarvo.Model;

/// <summary>The price of one attempt at a quest, and how much of it the player has.</summary>
/// <param name="Item">Null when the quest is free.</param>
/// <param name="Amount">Without the quest buff.</param>
/// <param name="BuffAmount">The surcharge for the quest buff while it is in use. Only prices in stamina have one.</param>
public sealed record QuestPrice(ItemMaster? Item, int Held, int Amount, int BuffAmount)
{
    public int Total => Amount + BuffAmount;

    public bool IsStamina => Item?.Kind == ItemMaster.ITEM_KIND.Stamina;

    public bool IsShort => Held < Amount;

    /// <summary>Includes the quest buff.</summary>
    public bool IsTotalShort => Held < Total;
}
