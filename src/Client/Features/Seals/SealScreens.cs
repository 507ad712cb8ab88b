using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Art;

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

        Screens
            .Add(SceneCodes.SealPictorialBook, ObjectTemplate.Of<Presenter.SealPictorialBook.ScenePresenter>("SealPictorialBook"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk(Palette.Coral)))
            .Header();
        Entrances.Prepare(SceneCodes.SealPictorialBook, static _ =>
        {
            Stage.Current.Shared.Get<Model.SealPictorialBook.SceneModel>().ResetSelectedSeal();
            return [];
        });
    }
}
