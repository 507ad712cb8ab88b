/*
 * Holds one profile background and builds two more asset names by suffixing the base on each read:
 * card1 gives card1_mask and card1_open_package.
 */
namespace Tarvo.Data.Master;

/// <summary>The picture behind a profile card.</summary>
public sealed class ProfileBackgroundMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string OutlineAssetName { get; init; } = "";

    public string PackageAssetName => AssetName + "_mask";

    public string OpenPackageAssetName => AssetName + "_open_package";
}
