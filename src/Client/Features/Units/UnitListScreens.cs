/*
 * Registers the unit list screen and two shared dialogs in the screen catalog. The views are given
 * as templates, and the screen keeps two models and calls Enter on SceneModel when it is entered.
 * Each UnitScreenPresenter delays its own Initialize until that model reports IsInitialized.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;
using Tip = Tarvo.Data.Enum.Share.TipsEnum.TIPS_KIND;

namespace Tarvo.Shared;

sealed class UnitListScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Dialog(SharedDialogs.BondSerifList, ObjectTemplate.Of<BondSerifListViewDialogPresenter>());
        catalog.Dialog(SharedDialogs.UnitDetail, ObjectTemplate.Of<DetailDialogPresenter>());
        catalog
            .Screen(SceneCodes.UnitList, ObjectTemplate.Of<ScenePresenter>("UnitList"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk()))
            .FirstTips(Tip.UnitListFirst, Tip.BondLevel, Tip.ItemBoxForBoostReinforce)
            .Header()
            .Keeps<SceneModel>(static model => model.Keep())
            .Keeps<UnitImpressionLevelUpDialogModel>(static model => model.Keep())
            .OnEnter<SceneModel>(static (model, _) => model.Enter());
    }
}
