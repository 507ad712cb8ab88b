using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The shop for real money, or the purchase of a battle pass there.</summary>
public sealed class PaymentShopDialogData : DialogData
{
    public bool IsBattlePass { get; set; }
    public string BattlePassCode { get; set; } = "";
}
