using Mirel.MVRP.Model;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

/// <summary>Names the dialog of a battle that pauses.</summary>
public sealed class PauseDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = PauseDialogPresenter.Template;
}
