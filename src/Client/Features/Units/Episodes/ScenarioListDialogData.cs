using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The titles of a unit's episodes.</summary>
public sealed class ScenarioListDialogData : DialogData
{
    public required IReadOnlyList<string> Episodes { get; init; }
    public required UnitDTO Unit { get; init; }
}
