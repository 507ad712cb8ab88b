using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>What is about to be bought for money.</summary>
public sealed class PaymentBuyConfirmationDialogData : DialogData
{
    public PaymentDTO? TargetPaymentDTO { get; init; }
    public string BattlePassCode { get; init; } = "";
}
