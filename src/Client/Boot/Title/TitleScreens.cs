/*
 * Registers the title screen with the presenters that make it up, and the title menu apart from
 * them, as a dialog under a shared key.
 */
using Mirel.MVRP;
using Tarvo.Presenter.Title;
using Tarvo.Shared;

namespace Tarvo.Model.Title;

sealed class TitleScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Screen(
            SceneCodes.Title,
            ObjectTemplate.Of<BgPresenter>(),
            ObjectTemplate.Of<LoginButtonPresenter>(),
            ObjectTemplate.Of<InformationPresenter>(),
            ObjectTemplate.Of<OptionButtonPresenter>(),
            ObjectTemplate.Of<SplashScreenPresenter>()
        );
        // As a dialog, the menu isn't among the screen's own presenters above.
        catalog.Dialog(SharedDialogs.TitleMenu, ObjectTemplate.Of<MenuDialogPresenter>());
    }
}
