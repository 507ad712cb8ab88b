/*
 * Connects the reward dialog to its data, and chooses between a seal and an ordinary item icon.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

public sealed class LoginBonusRewardItemDialogPresenter
    : BaseDialogPresenter<LoginBonusRewardItemDialogView, LoginBonusRewardItemDialogData>
{
    readonly SealIconPresenter _sealIconPresenter = new();

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public LoginBonusRewardItemDialogPresenter()
    {
        _view.PutSealIcon(_sealIconPresenter);
        // Both the OK button and the area behind the dialog give the same answer, so either way of
        // closing continues the login bonuses.
        AnswerOn(_view.CloseButtonObservable, ButtonMode.OK);
        AnswerOn(_view.ModalButtonObservable, ButtonMode.OK);
    }

    protected override void Initialize(LoginBonusRewardItemDialogData reward)
    {
        if (reward.ItemMaster is not { } item)
            return;
        var isSeal = item.Kind == ItemMaster.ITEM_KIND.Seal;
        if (isSeal)
        {
            // Only a seal needs its master data, found by the item's KindCode; the view draws
            // other items itself.
            _sealIconPresenter.Initialize(isBlocksRaycasts: false);
            _sealIconPresenter.SetData(_sealMasterModel.GetSealMaster(item.KindCode), isUnknown: false);
        }
        _view.Initialize(reward, isSeal);
    }
}
