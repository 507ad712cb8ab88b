/*
 * Registers the journey screen with its backdrop, tips and header. Entering it resets the scene
 * model's initialized flag, for which JourneyListPresenter waits before it draws.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class JourneyScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog
            .Screen(SceneCodes.Journey, ObjectTemplate.Of<Presenter.Journey.ScenePresenter>("Journey"))
            .Background(new ObjectTemplate("JourneyBG", static () => Ui.Layer("JourneyBG", Ui.Backdrop("shore dawn pier lighthouse", 4))))
            .FirstTips(TipsEnum.TIPS_KIND.Journey)
            .Header()
            .OnEnter<Model.Journey.SceneModel>(static (model, _) => model.ResetInitializedFlag());
}
