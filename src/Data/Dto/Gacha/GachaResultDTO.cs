namespace Tarvo.Data.DTO;

/// <summary>The result of a draw or a ceiling exchange, with the base name of the assets that present it.</summary>
public sealed class GachaResultDTO : Record
{
    public IReadOnlyList<RewardItem2DTO> Picks { get; init; } = [];
    public IReadOnlyList<ItemDTO> ExtendItems { get; init; } = [];
    public string LabelAssetName { get; init; } = "";

    /// <summary>Whether there are only items. These get a simple list on the same screen, not the full presentation.</summary>
    public bool HasItemsOnly => Picks.All(static pick => pick.MainIcon.ItemCode.Length > 0);

    public string GetAnimationAssetName() => "animation_" + LabelAssetName;

    public string GetSEAssetName() => "se_" + LabelAssetName;

    public string GetLabelAssetName() => "plate_" + LabelAssetName;
}
