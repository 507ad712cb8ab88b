/*
 * Tells the player which subscriptions are close to their end or past it, and offers the way to
 * the shop. The constructor builds the fixed frame with an empty scrolling column, and Show fills
 * that column. The dialog acts on neither button itself; whoever opens it subscribes to the two
 * streams.
 */
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class SubscriptionNearExpiredConfirmationDialogView : DialogView
{
    static readonly ObjectTemplate _rowPrefab = ObjectTemplate.Of<ExpiredSubscriptionInfoPresenter>();
    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _goShopButton = Ui.Primary("ショップへ");

    public SubscriptionNearExpiredConfirmationDialogView() =>
        Body(
            Ui.Dialog(
                "定期便のお知らせ",
                1040,
                Ui.Text(Type.Body, "期限が近いか、期限の切れた定期便があります。\nショップで期間を延ばせます。"),
                Ui.ScrollColumn(540, _rows),
                Ui.Buttons(_closeButton, _goShopButton)
            )
        );

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> GoShopObservable => _goShopButton.Clicked;

    /// <summary>
    /// Rows are only added, so call this once per dialog. Each row gets its position from 0.
    /// </summary>
    public void Show(IEnumerable<SubscriptionDTO> subscriptions)
    {
        foreach (var (index, subscription) in subscriptions.Index())
            vInstantiate(_rowPrefab, _rows).Get<ExpiredSubscriptionInfoPresenter>()!.UpdateItem(subscription, index);
    }
}
