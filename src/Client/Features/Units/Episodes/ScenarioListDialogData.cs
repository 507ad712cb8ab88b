using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

/// <summary>The titles of a unit's episodes.</summary>
public sealed class ScenarioListDialogData : DialogData
{
    public required IReadOnlyList<string> Episodes { get; init; }
    public required UnitDTO Unit { get; init; }
}
