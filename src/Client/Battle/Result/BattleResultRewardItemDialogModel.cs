/*
 * Ties the reward list of a finished battle to the presenter template that builds it.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

public sealed class BattleResultRewardItemDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = BattleResultRewardItemDialogPresenter.Template;
}
