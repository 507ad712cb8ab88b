using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class UnitSealBuyConfirmationDialogData : DialogData
{
    /// <summary>A unit or a seal that a purchase would take beyond its last step.</summary>
    /// <param name="Changes">What the player gets for the copies that are too many.</param>
    public sealed record OverLimitItem(ItemMaster Target, int Before, int After, IReadOnlyList<(string Name, int Amount)> Changes);

    public IReadOnlyList<OverLimitItem> Items { get; init; } = [];
}
