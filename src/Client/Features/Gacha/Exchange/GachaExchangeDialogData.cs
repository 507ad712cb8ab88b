using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The gacha whose points the player can exchange.</summary>
public sealed class GachaExchangeDialogData : DialogData
{
    public required GachaMaster GachaMaster { get; set; }
    public required GachaCeilingMaster GachaCeilingMaster { get; set; }
}
