using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The drop rates of a gacha.</summary>
public sealed class GachaDetailDialogData : DialogData
{
    public string GachaCode { get; set; } = "";
}
