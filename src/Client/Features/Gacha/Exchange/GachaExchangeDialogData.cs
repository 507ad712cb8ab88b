using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The things that ceiling points can be exchanged for.</summary>
public sealed class GachaExchangeDialogData : DialogData
{
    public required GachaMaster GachaMaster { get; set; }
    public required GachaCeilingMaster GachaCeilingMaster { get; set; }
}
