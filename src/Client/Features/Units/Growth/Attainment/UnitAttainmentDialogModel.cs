using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The list of what a unit's stars bring. The unit comes with the dialog's data.</summary>
public sealed class UnitAttainmentDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<UnitAttainmentDialogPresenter>();
}
