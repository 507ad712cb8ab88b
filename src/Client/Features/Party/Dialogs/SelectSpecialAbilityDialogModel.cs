using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The units that open an all-out battle with their special abilities, in this order.</summary>
public sealed class SelectSpecialAbilityDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<SelectSpecialAbilityDialogPresenter>();

    public IReadOnlyList<long> UnitIds { get; private set; } = [];

    public void SetFirstSelectUnits(IReadOnlyList<long> unitIds) => UnitIds = unitIds;
}
