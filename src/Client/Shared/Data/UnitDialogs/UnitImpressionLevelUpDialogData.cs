using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A unit's new bond level.</summary>
public sealed class UnitImpressionLevelUpDialogData(UnitDTO selectedUnit, bool directionWitLevel) : DialogData
{
    public UnitDTO SelectedUnit { get; } = selectedUnit;

    /// <summary>Whether to show the new level too.</summary>
    public bool DirectionWitLevel { get; } = directionWitLevel;
}
