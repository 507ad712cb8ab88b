using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The player has reached a new level.</summary>
public sealed class PlayerRankupModalData : DialogData
{
    public required PlayerDTO NowPlayer { get; set; }

    /// <summary>The amounts gained.</summary>
    public required PlayerDTO RewardPlayer { get; set; }
    public IReadOnlyList<PlayerLevelStatusMaster> Masters { get; set; } = [];
    public int MaxStamina { get; set; }
    public int AddStaminaByLevelUp { get; set; }
}
