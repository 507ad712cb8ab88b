using Mirel.Engine;
using Mirel.MVRP.Model;
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Model;

/// <summary>The ability that the dialog shows at each of its levels. Who opens it fills this first.</summary>
public sealed class AbilityDetailDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<AbilityDetailDialogPresenter>();

    public string DialogTitle { get; set; } = "";
    public string AbilityGroupCode { get; set; } = "";
    public AbilityDetailDialogView.AbilityDetailType AbilityDetailType { get; set; }
}
