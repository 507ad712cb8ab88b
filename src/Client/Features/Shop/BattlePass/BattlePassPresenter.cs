/*
 * Gives the pass's components their shared models and a term check for the pass that the scene
 * model holds. PurchasePaidPass runs that check itself before it opens the payment dialog, so
 * subclasses can call it straight from a click.
 */
using Tarvo.Model;
using Tarvo.Model.BattlePass;
using Tarvo.Shared;

namespace Tarvo.Presenter.BattlePass;

/// <summary>A component of the battle pass's screen.</summary>
public abstract class BattlePassPresenter : BasePresenter
{
    [Inject]
    protected readonly SceneModel _sceneModel;

    [Inject]
    protected readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly BattlePassTerm _term;

    protected bool CheckTerm() => _term.Check(_sceneModel.BattlePassCode);

    protected void PurchasePaidPass()
    {
        if (CheckTerm())
            ShowDialog(
                new PaymentShopDialogData { IsBattlePass = true, BattlePassCode = _sceneModel.BattlePassCode },
                SharedDialogs.PaymentShop
            );
    }
}
