using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>Names the greeting of a new rank.</summary>
public sealed class PlayerRankupModalModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<PlayerRankupModalPresenter>();
}
