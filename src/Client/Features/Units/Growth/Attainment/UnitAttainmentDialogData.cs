/*
 * Carries the unit's code from the menu that opens the dialog to its presenter.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class UnitAttainmentDialogData : DialogData
{
    public string UnitCode { get; private set; } = "";

    public void SetUnitCode(string unitCode) => UnitCode = unitCode;
}
