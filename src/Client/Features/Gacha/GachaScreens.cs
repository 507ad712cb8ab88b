/*
 * Registers the gacha screen, the result screen and the log dialog with the catalog, and offers
 * GachaSceneModel as IGachaOffers. Only the gacha screen gets a header, a way back and assets
 * listed by its model; the result screen declares a scene and a background alone.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Presenter.Gacha;

namespace Tarvo.Shared;

sealed class GachaScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.Gacha, ObjectTemplate.Of<SceneInitialize>("Gacha"))
            .Background(ObjectTemplate.Of<GachaBGPresenter>("GachaBG"))
            .Header()
            .Back<GachaSceneModel>()
            .OnEnter<GachaSceneModel>(static (model, code) => model.SetInitialGachaCode(code))
            .Assets<GachaSceneModel>(static (model, _) => model.AssetPaths());
        catalog
            .Screen(SceneCodes.GachaResult, ObjectTemplate.Of<SceneInitializeInResult>("GachaResult"))
            .Background(ObjectTemplate.Of<GachaResultBGPresenter>("GachaResultBG"));
        catalog.Dialog(SharedDialogs.GachaLog, ObjectTemplate.Of<LogDialogPresenter>());
        catalog.Service<IGachaOffers, GachaSceneModel>();
    }
}
