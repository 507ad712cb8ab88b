using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Art;
using Tarvo.Model.Shop;
using Tarvo.Presenter.Shop;

namespace Tarvo.Shared;

sealed class ShopScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.Shop, ObjectTemplate.Of<ScenePresenter>("Shop"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk(Palette.MintDeep)))
            .Header()
            .OnEnter<SceneModel>(
                static (model, code) =>
                {
                    model.ResetInitializedFlag();
                    model.SetTargetShopCode(code);
                }
            );
    }
}
