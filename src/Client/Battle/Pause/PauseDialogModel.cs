/*
 * Gives the pause dialog its prefab, which is PauseDialogPresenter's template.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

public sealed class PauseDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = PauseDialogPresenter.Template;
}
