using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class SubscriptionNearExpiredConfirmationDialogView : DialogView
{
    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomButton _goShopButton = Ui.Primary("ショップへ");

    public SubscriptionNearExpiredConfirmationDialogView() =>
        Body(
            Ui.Dialog(
                "定期便のお知らせ",
                1040,
                Ui.Text(Type.Body, "期限が近いか、期限の切れた 定期便があります。\nショップで 期間を のばせます。"),
                Ui.ScrollColumn(540, _rows),
                Ui.Buttons(_closeButton, _goShopButton)
            )
        );

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> GoShopObservable => _goShopButton.Clicked;

    public void Show(IEnumerable<SubscriptionDTO> subscriptions)
    {
        foreach (var subscription in subscriptions)
        {
            var (item, days) = (subscription.SubscriptionItemMaster, subscription.RemainDays);
            var picture = new Image { TakesHits = false };
            var term = Ui.Text(
                Type.Heading with
                {
                    Color = days < 0 ? Palette.CoralDeep : Palette.MintDeep,
                },
                days < 0 ? "期限切れ" : SaleTerm.DaysLeft(days)
            );
            _rows.Put(
                Ui.Card()
                    .Holding(
                        Ui.Row(picture.Wide(104).High(104), Ui.Text(Type.Heading, item?.Name ?? "", TextAlign.MiddleLeft).Grow(), term)
                            .Gap(24)
                    )
            );
            if (item is not null)
                SetImage(picture, item.AssetName.Replace("item_", "", StringComparison.Ordinal)).Forget();
        }
    }
}
