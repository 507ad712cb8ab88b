using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The dialog with the day's reward.</summary>
public sealed class LoginBonusRewardItemDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<LoginBonusRewardItemDialogPresenter>();
}
