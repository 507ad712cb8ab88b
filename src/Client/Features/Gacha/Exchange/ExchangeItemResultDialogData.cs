using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>What an exchange gave.</summary>
public sealed class ExchangeItemResultDialogData : DialogData
{
    public required ItemMaster ItemMaster { get; set; }
    public int Amount { get; set; }
}
