using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter.ItemList;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class ItemScreens : IScreenSource
{
    public void AddScreens()
    {
        Screens
            .Add(SceneCodes.ItemList, ObjectTemplate.Of<ScenePresenter>("ItemList"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header();
        SharedDialogs.ItemDetail = ObjectTemplate.Of<ItemDetailDialogPresenter>();
        SharedDialogs.ItemBoxDetail = ObjectTemplate.Of<ItemBoxDetailDialogPresenter>();
    }
}
