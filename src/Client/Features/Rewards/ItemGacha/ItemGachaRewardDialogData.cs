namespace Tarvo.Data;

/// <summary>The rewards of an item gacha, opened one after another on a plate.</summary>
public sealed class ItemGachaRewardDialogData : RewardItemListDialogData
{
    /// <summary>Empty if there is no plate.</summary>
    public string PlateAssetName { get; set; } = "";
}
