/*
 * Carries a collection book, which must be set, and missions, which default to none.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class CollectionBonusDialogData : DialogData
{
    public required CollectionBookDTO CollectionBook { get; set; }
    public IReadOnlyList<MissionDTO> CollectionMissions { get; set; } = [];
}
