/*
 * Hands a result dialog its battle's outcome; only BattleFinish must be set at creation.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class BattleResultDialogData : DialogData
{
    public string QuestCode { get; set; } = "";
    public required BattleFinishDTO BattleFinish { get; set; }
    public Action? PlayUnitMoveAnimation { get; set; }
}
