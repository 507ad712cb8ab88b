/*
 * Registers the battle pass's screen with its presenter, background and header, and hands the code
 * given on entry to the scene model, which the components read it from.
 */
using Mirel.MVRP;
using Tarvo.Model.BattlePass;
using Tarvo.Presenter.BattlePass;

namespace Tarvo.Shared;

sealed class BattlePassScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog
            .Screen(SceneCodes.BattlePass, ObjectTemplate.Of<UIPresenter>("BattlePass"))
            .Background(ObjectTemplate.Of<BGPresenter>())
            .Header()
            .Back<SceneModel>()
            .OnEnter<SceneModel>(static (model, code) => model.Enter(code));
}
