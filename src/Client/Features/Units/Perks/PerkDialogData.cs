using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Whose perks the dialog is about.</summary>
public sealed class PerkDialogData : DialogData
{
    public required long UnitId { get; init; }
}
