using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>The chances of a gacha.</summary>
public sealed class GachaDetailDialogData : DialogData
{
    public string GachaCode { get; set; } = "";
}
