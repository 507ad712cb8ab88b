using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Names the present of the day.</summary>
public sealed class LoginBonusRewardItemDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<LoginBonusRewardItemDialogPresenter>();
}
