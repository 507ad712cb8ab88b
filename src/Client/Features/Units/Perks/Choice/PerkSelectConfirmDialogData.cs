using Mirel.MVRP.Data;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class PerkSelectConfirmDialogData : DialogData
{
    public required PassiveAbilityMaster PassiveAbilityMaster { get; set; }
}
