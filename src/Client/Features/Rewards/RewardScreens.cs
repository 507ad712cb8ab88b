using Mirel.Engine;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class RewardScreens : IScreenSource
{
    public void AddScreens()
    {
        SharedDialogs.RewardItemList = ObjectTemplate.Of<RewardItemListDialogPresenter>();
        SharedDialogs.PresentBox = ObjectTemplate.Of<PresentBoxDialogPresenter>();
        SharedDialogs.MissionList = ObjectTemplate.Of<MissionListDialogPresenter>();
        SharedDialogs.CollectionBonus = ObjectTemplate.Of<Presenter.Shared.CollectionBonus.MainDialogPresenter>();
        SharedDialogs.PanelMission = ObjectTemplate.Of<PanelMissionListDialogPresenter>();
    }
}
