using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The item that points have bought.</summary>
public sealed class ExchangeItemResultDialogPresenter : BaseDialogPresenter
{
    readonly ItemIconPresenter _itemIconPresenter;
    readonly ExchangeItemResultDialogView _view;

    public ExchangeItemResultDialogPresenter()
        : this(new ItemIconPresenter()) { }

    ExchangeItemResultDialogPresenter(ItemIconPresenter icon)
        : this(icon, new ExchangeItemResultDialogView(icon)) { }

    ExchangeItemResultDialogPresenter(ItemIconPresenter icon, ExchangeItemResultDialogView view)
        : base(view)
    {
        (_itemIconPresenter, _view) = (icon, view);
        AnswerOn(view.OnClickCloseButton, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not ExchangeItemResultDialogData result)
            return;
        _itemIconPresenter.Initialize(result.ItemMaster.AssetName, result.Amount, false);
        _view.SetName(result.ItemMaster.Name);
        _view.PlaySound("reward").Forget();
    }
}
