using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The bond with a unit has grown.</summary>
public sealed class UnitImpressionLevelUpDialogData(UnitDTO selectedUnit, bool directionWitLevel) : DialogData
{
    public UnitDTO SelectedUnit { get; } = selectedUnit;

    /// <summary>Shows the new level, too.</summary>
    public bool DirectionWitLevel { get; } = directionWitLevel;
}
