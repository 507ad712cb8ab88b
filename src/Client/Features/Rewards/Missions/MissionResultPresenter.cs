/*
 * Shows claimed rewards in a dialog and reloads the current category from its callback.
 */
using Tarvo.Model.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Presents the rewards of missions. Afterwards, the list shows the remaining ones.</summary>
public sealed class MissionResultPresenter : BasePresenter
{
    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    [Inject]
    readonly MissionListModel _listModel;

    public void ShowAnimations(MissionCompleteResultDTO result, bool isOverStamina, bool isPanelMission)
    {
        _rewardEffectCallDialogModel.SetRewardData(result, isOverStamina);
        ShowModelDialog(_rewardEffectCallDialogModel, callBack: () =>
        {
            // The category is read when the callback runs, so a category chosen since the dialog
            // opened is the one reloaded. Without one, nothing happens.
            if (_listModel.CurrentCategoryMaster is { } category)
                _listModel.SetMissions(category, isPanelMission);
        });
    }
}
