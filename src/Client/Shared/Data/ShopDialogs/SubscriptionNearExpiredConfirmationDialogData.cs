using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class SubscriptionNearExpiredConfirmationDialogData : DialogData
{
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; set; } = [];
}
