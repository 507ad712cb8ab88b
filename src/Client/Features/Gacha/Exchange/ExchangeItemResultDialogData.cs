using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The item that an exchange has brought.</summary>
public sealed class ExchangeItemResultDialogData : DialogData
{
    public required ItemMaster ItemMaster { get; set; }
    public int Amount { get; set; }
}
