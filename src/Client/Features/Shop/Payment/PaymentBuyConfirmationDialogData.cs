using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>A product that the player is about to buy for money.</summary>
public sealed class PaymentBuyConfirmationDialogData : DialogData
{
    public PaymentDTO? TargetPaymentDTO { get; init; }
    public string BattlePassCode { get; init; } = "";
}
