using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The player's records before a battle, to show what it changed.</summary>
public sealed class RewardItemDialogData : DialogData
{
    public IReadOnlyList<UnitDTO> OldUnits { get; set; } = [];
    public IReadOnlyList<SealDTO> OldSeals { get; set; } = [];
    public PlayerDTO? OldPlayer { get; set; }
    public string QuestCode { get; set; } = "";
}
