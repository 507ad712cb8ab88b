using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The unit whose bond is shown. The dialog closes for whatever it leads to, and the next one learns here what that was.</summary>
public sealed class UnitImpressionLevelUpDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<UnitImpressionLevelUpDialogPresenter>();

    public UnitDTO? SelectedUnit { get; private set; }
    public UnitImpressionLevelUpDialogEnum.REOPEN_STATUS ReopenStatus { get; private set; }

    public void SetUp(UnitDTO unit) => SelectedUnit = unit;

    /// <summary>Notes for the way back what the dialog led to.</summary>
    public Action Keep()
    {
        var status = ReopenStatus;
        return () => ReopenStatus = status;
    }

    public void UpdateReopenStatus(UnitImpressionLevelUpDialogEnum.REOPEN_STATUS status) => ReopenStatus = status;
}
