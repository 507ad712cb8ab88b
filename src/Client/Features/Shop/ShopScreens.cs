using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Art;
using Tarvo.Model.Shop;
using Tarvo.Presenter.Shop;

namespace Tarvo.Shared;

sealed class ShopScreens : IScreenSource
{
    public void AddScreens()
    {
        Screens
            .Add(SceneCodes.Shop, ObjectTemplate.Of<ScenePresenter>("Shop"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk(Palette.MintDeep)))
            .Header();
        Entrances.Prepare(SceneCodes.Shop, static code =>
        {
            var model = Stage.Current.Shared.Get<SceneModel>();
            model.ResetInitializedFlag();
            model.SetTargetShopCode(code);
            return [];
        });
    }
}
