/*
 * Registers the presenter template for each of four shared reward dialogs in the screen catalog,
 * so that a dialog's SharedDialogs entry leads to the presenter that runs it.
 */
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class RewardScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.RewardItemList, ObjectTemplate.Of<RewardItemListDialogPresenter>());
        catalog.Dialog(SharedDialogs.PresentBox, ObjectTemplate.Of<PresentBoxDialogPresenter>());
        catalog.Dialog(SharedDialogs.CollectionBonus, ObjectTemplate.Of<Presenter.Shared.CollectionBonus.MainDialogPresenter>());
        catalog.Dialog(SharedDialogs.PanelMission, ObjectTemplate.Of<PanelMissionListDialogPresenter>());
    }
}
