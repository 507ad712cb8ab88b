/*
 * Asks the player to confirm one exchange. The constructor ties the buttons to the dialog's
 * answers; Initialize then fills in the points and adds one entry that repeats the offer. It makes
 * no exchange itself, but leaves that to the caller that gets the answer.
 */
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows the chosen offer again, and how many points remain.</summary>
public sealed class PointExchangeConfirmDialogPresenter
    : BaseDialogPresenter<PointExchangeConfirmDialogView, GachaExchangeConfirmDialogData>
{
    public PointExchangeConfirmDialogPresenter()
    {
        AnswerOn(_view.OnClickCloseButton, ButtonMode.CLOSE);
        AnswerOn(_view.OnClickDecideButton, ButtonMode.DECIDE);
        AnswerOn(_view.OnClickCancelButton, ButtonMode.CANCEL);
        // The view disables the button only for a lack of points, so the shortage text is the one
        // reason to give here.
        _view.ExchangeButtonNotInteractableObservable.Subscribe(_ =>
            Utility.ShowToast(PointExchangeDialogPresenter.ShortageText, Object.Id)
        );
    }

    protected override void Initialize(GachaExchangeConfirmDialogData exchange)
    {
        var offer = exchange.CeilingItemMaster;
        _view.Initialize(exchange.EndTime, exchange.InventoryPoint, offer.RequiredPoint);
        _view.OnClickEmergencyButton.Subscribe(_ =>
            ShowDialog(PointExchangeDialogPresenter.NoticeOf(exchange.GachaMaster!), SharedDialogs.WebPage)
        );
        // An item goes before a unit if both are set. The entry's own button is hidden, so only
        // the dialog's buttons can answer.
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
