using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;

namespace Tarvo.Shared;

sealed class UnitListScreens : IScreenSource
{
    public void AddScreens()
    {
        SharedDialogs.UnitDetail = ObjectTemplate.Of<DetailDialogPresenter>();
        Screens
            .Add(SceneCodes.UnitList, ObjectTemplate.Of<ScenePresenter>("UnitList"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header();
    }
}
