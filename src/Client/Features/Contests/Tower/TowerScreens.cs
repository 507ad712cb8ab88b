/*
 * Registers the two tower screens in the catalog. The detail screen is entered with a code, which
 * OnEnter passes to TowerSceneModel.SelectTower; its background, preload and presenter all read
 * SelectedTower from that model.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class TowerScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.Tower, ObjectTemplate.Of<TowerButtonsPresenter>("Tower"))
            .Background(new ObjectTemplate("TowerBG", static () => Ui.Layer("TowerBG", TowerAir.Sky())))
            .FirstTips(TipsEnum.TIPS_KIND.TowerFirst)
            .Header();
        catalog
            .Screen(SceneCodes.TowerDetail, ObjectTemplate.Of<TowerUIPresenter>("TowerDetail"))
            .Background(ObjectTemplate.Of<TowerDetailBackgroundPresenter>("TowerDetailBG"))
            .Header()
            .Back<TowerSceneModel>()
            .PreLoad<PreloadTowerDetail>()
            .OnEnter<TowerSceneModel>(static (model, code) => model.SelectTower(code));
    }
}
