using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter;
using Tarvo.Presenter.PerkGrant;

namespace Tarvo.Shared;

sealed class PerkGrantScreens : IScreenSource
{
    public void AddScreens()
    {
        SharedDialogs.PerkTableItemDetail = ObjectTemplate.Of<PerkTableItemDetailDialogPresenter>();
        Screens
            .Add(SceneCodes.PerkGrant, ObjectTemplate.Of<ScenePresenter>("PerkGrant"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header();
    }
}
