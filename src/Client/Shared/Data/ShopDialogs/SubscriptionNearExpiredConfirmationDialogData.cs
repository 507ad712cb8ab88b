/*
 * Carries subscriptions to a dialog; the list is empty unless the opener sets it.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class SubscriptionNearExpiredConfirmationDialogData : DialogData
{
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; set; } = [];
}
