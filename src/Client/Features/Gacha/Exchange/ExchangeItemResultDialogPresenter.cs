using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows the item that the player got for points.</summary>
public sealed class ExchangeItemResultDialogPresenter : BaseDialogPresenter<ExchangeItemResultDialogView, ExchangeItemResultDialogData>
{
    readonly ItemIconPresenter _itemIconPresenter;

    public ExchangeItemResultDialogPresenter()
        : this(new ItemIconPresenter()) { }

    ExchangeItemResultDialogPresenter(ItemIconPresenter icon)
        : this(icon, new ExchangeItemResultDialogView(icon)) { }

    ExchangeItemResultDialogPresenter(ItemIconPresenter icon, ExchangeItemResultDialogView view)
        : base(view)
    {
        _itemIconPresenter = icon;
        AnswerOn(view.OnClickCloseButton, ButtonMode.CLOSE);
    }

    protected override void Initialize(ExchangeItemResultDialogData result)
    {
        _itemIconPresenter.Initialize(result.ItemMaster.AssetName, result.Amount, false);
        _view.SetName(result.ItemMaster.Name);
        _view.PlaySound("reward").Forget();
    }
}
