/*
 * Stores the server's answer in the shared reward model before opening that model's dialog,
 * because the dialog takes its rewards from the model.
 */
using Tarvo.Model.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Presents the rewards from the present box.</summary>
public sealed class PresentBoxResultPresenter : BasePresenter
{
    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    public void ShowAnimations(PresentReceiveDTO result, bool isOverItem)
    {
        _rewardEffectCallDialogModel.SetRewardData(result, isOverItem: isOverItem);
        ShowModelDialog(_rewardEffectCallDialogModel);
    }
}
