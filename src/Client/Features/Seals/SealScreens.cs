using Mirel.Engine;
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class SealScreens : IScreenSource
{
    public void AddScreens()
    {
        Screens
            .Add(SceneCodes.SealList, ObjectTemplate.Of<Presenter.SealReinforce.ScenePresenter>("SealList"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .Header();
        Entrances.Prepare(SceneCodes.SealList, static _ =>
        {
            Stage.Current.Shared.Get<Model.SealReinforce.SceneModel>().ResetDefaultSettingSeals();
            return [];
        });
    }
}
