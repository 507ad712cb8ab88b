using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The damage that each unit dealt and took, and what it healed.</summary>
public sealed class BattleResultDamageDetailDialogData : DialogData
{
    public enum Tab
    {
        GiveDamage = 0,
        TakeDamage = 1,
        Heal = 2,
    }

    public required BattleFinishDTO.BattleReportDTO BattleReport { get; set; }
}
