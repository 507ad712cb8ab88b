using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class PanelMissionDialogData : DialogData
{
    public string PanelMissionGroupCode { get; set; } = "";
}
