/*
 * Fills the catalog that it is handed with what the home screen needs: the model as a service, the
 * scene with its world, the seal dialog and the popups. Presenters are given as templates, each
 * under a scene, dialog or popup code.
 */
using Mirel.MVRP;
using Tarvo.Presenter.Home;
using Tarvo.View.Home;
using Popup = Tarvo.Data.DTO.HomePopupDTO.PopupKindEnum;

namespace Tarvo.Shared;

sealed class HomeScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Service<Model.IHomeArrival, Model.Home.SceneModel>();
        catalog.Screen(SceneCodes.Home, ObjectTemplate.Of<ScenePresenter>("Home")).World(ObjectTemplate.Of<HomeWorld>());
        catalog.Dialog(SharedDialogs.HomeSealSelect, ObjectTemplate.Of<HomeSealSelectPresenter>());
        catalog.Popup(Popup.RankingReward, ObjectTemplate.Of<HomePopup_RankingRewardDialogPresenter>());
        catalog.Popup(Popup.ExpiringItem, ObjectTemplate.Of<HomePopup_ExpiringItemDialogPresenter>());
        catalog.Popup(Popup.HomeInformation, ObjectTemplate.Of<HomePopup_HomeInformationDialogPresenter>());
        // Uses the same presenter as HomeInformation, so a change to that dialog affects both
        // kinds.
        catalog.Popup(Popup.TransitionPopup, ObjectTemplate.Of<HomePopup_HomeInformationDialogPresenter>());
    }
}
