using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The unit of the perk dialog and the catalyst dialog.</summary>
public sealed class PerkDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<PerkDialogPresenter>();

    public long SelectedUnitID { get; private set; }

    public void SetUp(long unitID) => SelectedUnitID = unitID;
}
