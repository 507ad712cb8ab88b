using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

/// <summary>What a unit says at a level of its bond.</summary>
public sealed class BondLineDialogData : DialogData
{
    public required UnitDTO Unit { get; init; }
    public required int Level { get; init; }
}
