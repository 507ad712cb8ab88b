/*
 * Describes a home screen background and derives its thumbnail's asset name by suffix, so "sky"
 * gives "sky_th".
 */
namespace Tarvo.Data.Master;

/// <summary>A background of the home screen.</summary>
public sealed class HomeBackgroundMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";

    public string ThumbnailAssetName => AssetName + "_th";
}
