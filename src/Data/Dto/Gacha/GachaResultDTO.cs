namespace Tarvo.Data.DTO;

/// <summary>What one draw or one ceiling exchange brought, with the stem of the assets that present it.</summary>
public sealed class GachaResultDTO : Record
{
    public IReadOnlyList<RewardItem2DTO> Picks { get; init; } = [];
    public IReadOnlyList<ItemDTO> ExtendItems { get; init; } = [];
    public string LabelAssetName { get; init; } = "";

    /// <summary>Small things don't need a stage: a list tells them, and the screen stays.</summary>
    public bool HasItemsOnly => Picks.All(static pick => pick.MainIcon.ItemCode.Length > 0);

    public string GetAnimationAssetName() => "animation_" + LabelAssetName;

    public string GetSEAssetName() => "se_" + LabelAssetName;

    public string GetLabelAssetName() => "plate_" + LabelAssetName;
}
