/*
 * Registers the item list scene and two item dialogs in the catalog, under the keys by which other
 * code asks for them, as ItemDetailPresenter does with SharedDialogs.ItemBoxDetail.
 */
using Mirel.MVRP;
using Tarvo.Presenter.ItemList;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class ItemScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.ItemList, ObjectTemplate.Of<ScenePresenter>("ItemList"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header();
        catalog.Dialog(SharedDialogs.ItemDetail, ObjectTemplate.Of<ItemDetailDialogPresenter>());
        catalog.Dialog(SharedDialogs.ItemBoxDetail, ObjectTemplate.Of<ItemBoxDetailDialogPresenter>());
    }
}
