/*
 * Hands a single mission to its dialog; creators must set it.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class CollectionBonusMissionDialogData : DialogData
{
    public required MissionDTO CollectionMission { get; set; }
}
