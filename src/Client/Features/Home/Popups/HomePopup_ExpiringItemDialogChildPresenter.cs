/*
 * Fills one row of the expiring items list. UpdateItem takes the name and expiry date from the
 * item's master data, measures the time left against the server's clock, and hands the texts to
 * the view and the item to the icon presenter.
 */
using System.Globalization;
using Tarvo.Interface;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>An item with its expiry date and the time left.</summary>
public sealed class HomePopup_ExpiringItemDialogChildPresenter : BasePresenter, IScrollItem
{
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly HomePopup_ExpiringItemDialogChildView _view;
    ItemDTO? _shown;

    public HomePopup_ExpiringItemDialogChildPresenter()
    {
        _view = new(_itemIconPresenter);
        _view.Object.Add(this);
    }

    public void UpdateItem(object itemData, int index)
    {
        // The remaining time isn't worked out again while the row keeps its item.
        if (itemData is not ItemDTO item || item == _shown)
            return;
        _shown = item;
        var end = item.ItemMaster.ExpiredAt;
        var date = end?.ToString("yyyy年MM月dd日 HH:mm", CultureInfo.InvariantCulture) ?? "なし";
        // Without an expiry date the difference is null, which gives an empty text. Days drops the
        // part of a day, so 2 days and 23 hours read as 2 days.
        _view.Show(item.ItemMaster.Name, "使用期限: " + date, RemainingText(end - ServerTime.Now));
        _itemIconPresenter.Initialize(item, item.Quantity, raycastTarget: false);
    }

    /// <summary>In whole days; empty for an item that doesn't expire.</summary>
    public static string RemainingText(TimeSpan? left) =>
        left?.Days switch
        {
            null => "",
            < 0 => "期限切れ",
            0 => "あと1日以内",
            var days => $"あと{days}日",
        };
}
