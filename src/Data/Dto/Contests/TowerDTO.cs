using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The player's progress in a tower.</summary>
public sealed class TowerDTO : Record
{
    [JsonConstructor]
    public TowerDTO() { }

    /// <summary>Creates the progress in a tower that the player has never entered.</summary>
    public TowerDTO(string towerCode)
    {
        TowerCode = towerCode;
        CurrentLevel = 1;
    }

    public string TowerCode { get; set; } = "";

    /// <summary>The floor to play next.</summary>
    public int CurrentLevel { get; set; }
    public int DailyClearCount { get; set; }
    public int ReceivableMissionCount { get; set; }

    public TowerMaster? Master { get; private set; }
    public TowerRewardPickUpMaster? RewardPickUpMaster { get; private set; }
    public bool IsDispBadge => ReceivableMissionCount > 0;

    public void SetMaster(TowerMaster? master, TowerRewardPickUpMaster? rewardPickUpMaster)
    {
        Master = master;
        RewardPickUpMaster = rewardPickUpMaster;
    }

    /// <summary>Whether the next floor is free of the daily limit.</summary>
    public bool IsFreeClearLevel() => Master?.IsFree(CurrentLevel) == true;

    public void ResetReceivableMissionCount() => ReceivableMissionCount = 0;
}
