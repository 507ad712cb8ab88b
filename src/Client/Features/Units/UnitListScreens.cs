using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Model.UnitList;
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
        Entrances.Prepare(SceneCodes.UnitList, static _ =>
        {
            Stage.Current.Shared.Get<SceneModel>().ResetFirstSelectUnitWithFlag();
            return [];
        });
    }
}
