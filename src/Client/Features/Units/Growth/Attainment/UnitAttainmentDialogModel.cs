using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The list of the benefits of a unit's stars. The unit is in the dialog's data.</summary>
public sealed class UnitAttainmentDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<UnitAttainmentDialogPresenter>();
}
