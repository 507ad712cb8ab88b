/*
 * Runs the dialog that asks the player to pay gems for an adventure's next stage. Initialize
 * connects the buttons and keeps the amounts in the view up to date, while a press on yes is first
 * checked against the current total. Paying and unlocking are left to the caller, which acts on
 * the answer.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Returns YES only if the player can pay for the next stage. Otherwise, offers the shop.</summary>
public sealed class StageLiberationConfirmDialogPresenter : BaseDialogPresenter<StageLiberationConfirmDialogView>
{
    const int Price = DefineValue.ADVENTURE_LIBERATION_NEXT_QUEST_CONSUME_GEM_QUANTITY;

    [Inject]
    readonly StageLiberationConfirmDialogModel _model;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public override void Initialize(DialogData? data)
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.NoButtonObservable, ButtonMode.NO);
        _view.Initialize(_itemMasterModel.FreeGemItemMaster, Price);
        _view.YesButtonObservable.Subscribe(_ => OnClickYesButton()).AddTo(this);
        // Prepend emits the current total at once, so the amounts are filled in before the first
        // change arrives.
        _model.UpdateGemObservable.Prepend(_model.GetCurrentGem).Subscribe(gems => _view.UpdateText(gems, Price)).AddTo(this);
    }

    void OnClickYesButton()
    {
        // Reads the total at the moment of the press, so gems bought while the dialog is open
        // count. Holding exactly the price is enough.
        if (_model.GetCurrentGem >= Price)
            Answer(ButtonMode.YES);
        else
            ShowSimpleDialog(GemConsumeConfirmDialogPresenter.OpenShopConfirm, OnClickShowShop).Forget();
    }

    void OnClickShowShop() => ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop);
}
