using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The unit in the bond dialog. The dialog closes whenever it leads elsewhere; the next one finds here where that was.</summary>
public sealed class UnitImpressionLevelUpDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<UnitImpressionLevelUpDialogPresenter>();

    public UnitDTO? SelectedUnit { get; private set; }
    public UnitImpressionLevelUpDialogEnum.REOPEN_STATUS ReopenStatus { get; private set; }

    public void SetUp(UnitDTO unit) => SelectedUnit = unit;

    /// <summary>Returns an action that restores the status when the player comes back.</summary>
    public Action Keep()
    {
        var status = ReopenStatus;
        return () => ReopenStatus = status;
    }

    public void UpdateReopenStatus(UnitImpressionLevelUpDialogEnum.REOPEN_STATUS status) => ReopenStatus = status;
}
