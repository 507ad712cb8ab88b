using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class UnitSealBuyConfirmationDialogData : DialogData
{
    /// <summary>A unit or a seal of which a purchase would bring more copies than it can use.</summary>
    /// <param name="Changes">What the player gets for the surplus copies.</param>
    public sealed record OverLimitItem(ItemMaster Target, int Before, int After, IReadOnlyList<(string Name, int Amount)> Changes);

    public IReadOnlyList<OverLimitItem> Items { get; init; } = [];
}
