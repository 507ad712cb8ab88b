/*
 * Shows the subscriptions handed to it and, once it has been answered, records the ended ones in
 * the preferences. The shop button opens the payment shop, whose callback answers this dialog with
 * CLOSE, so that path reaches the saving in WaitButton too.
 */
using System.Globalization;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Lists subscriptions that end soon or have ended, and leads to the shop.</summary>
public sealed class SubscriptionNearExpiredConfirmationDialogPresenter
    : BaseDialogPresenter<SubscriptionNearExpiredConfirmationDialogView, SubscriptionNearExpiredConfirmationDialogData>
{
    protected override void Initialize(SubscriptionNearExpiredConfirmationDialogData data)
    {
        _view.Show(data.Subscriptions);
        AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);
        _view.GoShopObservable.Subscribe(_ =>
            ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop, callBack: () => Answer(ButtonMode.CLOSE))
        );
    }

    /// <summary>Saves which ended subscriptions the player has been told about, with dates in a culture-independent format.</summary>
    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // Only negative RemainDays count as ended, so a subscription with 0 days isn't recorded.
        // The stored text goes in front: "A|x" and an ended B give "A|x,B|y". If nothing is stored
        // yet, the length filter below drops the empty entry and with it a leading comma.
        var entries = _data
            .Subscriptions.Where(static subscription => subscription.RemainDays < 0)
            .Select(static subscription =>
                $"{subscription.SubscriptionCode}|{subscription.ExpiredAt?.ToString(CultureInfo.InvariantCulture)}"
            )
            .Prepend(Storage.Preferences.GetString(PreferenceKey.EXPIRED_SUBSCRIPTIONS));
        Storage.Preferences.SetString(
            PreferenceKey.EXPIRED_SUBSCRIPTIONS,
            string.Join(',', entries.Where(static entry => entry.Length > 0))
        );
        Storage.Preferences.Flush();
        return button;
    }
}
