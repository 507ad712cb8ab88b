using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

public sealed class LoginBonusRewardItemDialogPresenter : BaseDialogPresenter
{
    readonly LoginBonusRewardItemDialogView _view;
    readonly SealIconPresenter _sealIconPresenter = new();

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public LoginBonusRewardItemDialogPresenter()
        : this(new LoginBonusRewardItemDialogView()) { }

    LoginBonusRewardItemDialogPresenter(LoginBonusRewardItemDialogView view)
        : base(view)
    {
        _view = view;
        view.PutSealIcon(_sealIconPresenter);
        AnswerOn(view.CloseButtonObservable, ButtonMode.OK);
        AnswerOn(view.ModalButtonObservable, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not LoginBonusRewardItemDialogData { ItemMaster: { } item } reward)
            return;
        var isSeal = item.Kind == ItemMaster.ITEM_KIND.Seal;
        if (isSeal)
        {
            _sealIconPresenter.Initialize(isBlocksRaycasts: false);
            _sealIconPresenter.SetData(_sealMasterModel.GetSealMaster(item.KindCode), isUnknown: false);
        }
        _view.Initialize(reward, isSeal);
    }
}
