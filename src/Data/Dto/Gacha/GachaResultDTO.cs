namespace Tarvo.Data.DTO;

/// <summary>What one draw or one ceiling exchange brought, with the stem of the assets that present it.</summary>
public sealed class GachaResultDTO : Record
{
    public IReadOnlyList<RewardItem2DTO> Picks { get; init; } = [];
    public IReadOnlyList<ItemDTO> ExtendItems { get; init; } = [];
    public string LabelAssetName { get; init; } = "";

    public string GetAnimationAssetName() => "animation_" + LabelAssetName;

    public string GetSEAssetName() => "se_" + LabelAssetName;

    public string GetLabelAssetName() => "plate_" + LabelAssetName;
}
