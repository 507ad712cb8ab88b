using Mirel.MVRP.Model;
using Tarvo.Presenter.Battle;

namespace Tarvo.Model.Battle;

/// <summary>Names the list of everything that a battle brought.</summary>
public sealed class BattleResultRewardItemDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = BattleResultRewardItemDialogPresenter.Template;
}
