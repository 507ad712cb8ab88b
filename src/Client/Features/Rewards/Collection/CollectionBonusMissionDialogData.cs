using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class CollectionBonusMissionDialogData : DialogData
{
    public required MissionDTO CollectionMission { get; set; }
}
