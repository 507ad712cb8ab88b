/*
 * Builds the dialog around a recycling list and a close button. The presenter calls MakeRoom with
 * the number of items before it fills the list.
 */
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.Home;

public sealed class HomePopup_ExpiringItemDialogView : DialogView
{
    const float RowGap = 24;
    const int MostRows = 3;

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public HomePopup_ExpiringItemDialogView() =>
        Body(
            Ui.Dialog(
                "もうすぐ期限切れ",
                1120,
                Ui.Text(Type.Body, "使える期限が近いアイテムがあります。"),
                InfiniteScroll,
                Ui.Buttons(_closeButton)
            )
        );

    public InfiniteScroll InfiniteScroll { get; } = Ui.RecyclingList(RowGap);
    public Observable<Unit> CloseObservable => _closeButton.Clicked;

    /// <summary>Sets the height of the list. A longer one scrolls, and shows a part of its next row.</summary>
    public void MakeRoom(int rows)
    {
        // A row takes 148 + 24 = 172. Two rows give 2 * 172 + 48 = 392; five are capped at 3.25 *
        // 172 + 48 = 607.
        var height = (HomePopup_ExpiringItemDialogChildView.Height + RowGap) * Math.Min(rows, MostRows + .25f) + 2 * RowGap;
        InfiniteScroll.Sized(HomePopup_ExpiringItemDialogChildView.Width + 32, height).High(height);
    }
}
