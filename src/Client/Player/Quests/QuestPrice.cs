namespace Tarvo.Model;

/// <summary>What one try of a quest costs, and how much of it the player has.</summary>
/// <param name="Item">Null when the quest is free.</param>
/// <param name="Amount">Without the quest buff.</param>
/// <param name="BuffAmount">What the quest buff adds while it is in use. It makes only stamina dearer.</param>
public sealed record QuestPrice(ItemMaster? Item, int Held, int Amount, int BuffAmount)
{
    public int Total => Amount + BuffAmount;

    public bool IsStamina => Item?.Kind == ItemMaster.ITEM_KIND.Stamina;

    public bool IsShort => Held < Amount;

    /// <summary>The quest buff counts, too.</summary>
    public bool IsTotalShort => Held < Total;
}
