/*
 * Supplies the template of the rank-up dialog, which RewardEffectCallDialogPresenter opens with
 * its own data.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

public sealed class PlayerRankupModalModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<PlayerRankupModalPresenter>();
}
