using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows the chosen offer once more, and how many points remain.</summary>
public sealed class PointExchangeConfirmDialogPresenter : BaseDialogPresenter
{
    readonly PointExchangeConfirmDialogView _view;

    public PointExchangeConfirmDialogPresenter()
        : this(new PointExchangeConfirmDialogView()) { }

    PointExchangeConfirmDialogPresenter(PointExchangeConfirmDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.OnClickCloseButton, ButtonMode.CLOSE);
        AnswerOn(view.OnClickDecideButton, ButtonMode.DECIDE);
        AnswerOn(view.OnClickCancelButton, ButtonMode.CANCEL);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not GachaExchangeConfirmDialogData exchange)
            return;
        var offer = exchange.CeilingItemMaster;
        _view.Initialize(exchange.EndTime, exchange.InventoryPoint, offer.RequiredPoint);
        _view.OnClickEmergencyButton.Subscribe(_ =>
            PointExchangeDialogPresenter.ShowNotice(exchange.GachaMaster!, page => ShowDialog(page, SharedDialogs.WebPage))
        );
        if (exchange.ItemMaster is { } item)
        {
            var entry = _view.CreateItemListItem();
            entry.Initialize(offer, item, exchange.RewardAmount, exchange.InventoryPoint, exchange.ExchangeCount);
            entry.HideButton();
        }
        else if (exchange.UnitMaster is { } unit)
        {
            var entry = _view.CreateUnitListItem();
            entry.Initialize(offer, unit, exchange.SealMaster, exchange.InventoryPoint, exchange.ExchangeCount);
            entry.HideButton();
        }
    }
}
