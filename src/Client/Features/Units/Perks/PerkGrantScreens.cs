/*
 * Registers the catalyst detail dialog and the perk screen, with its desk background and header,
 * as templates in the screen catalog under their codes.
 */
using Mirel.MVRP;
using Tarvo.Presenter;
using Tarvo.Presenter.PerkGrant;

namespace Tarvo.Shared;

sealed class PerkGrantScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.PerkTableItemDetail, ObjectTemplate.Of<PerkTableItemDetailDialogPresenter>());
        catalog
            .Screen(SceneCodes.PerkGrant, ObjectTemplate.Of<ScenePresenter>("PerkGrant"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header();
    }
}
