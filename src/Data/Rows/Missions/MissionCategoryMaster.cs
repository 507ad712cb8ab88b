/*
 * Describes a mission tab: its kind, its reset and the category required before it.
 */
namespace Tarvo.Data.Master;

/// <summary>A tab of missions that reset together.</summary>
public sealed class MissionCategoryMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public MissionEnum.CATEGORY_KIND Kind { get; init; }
    public int SortOrder { get; init; }
    public MissionEnum.RESET_KIND ResetType { get; init; }
    public string RequireCategoryCode { get; init; } = ""; // must be completed first
    public string TabAssetName { get; init; } = "";

    /// <summary>
    /// An empty tab name stays empty instead of becoming a bare "_badge"; "daily" gives
    /// "daily_badge".
    /// </summary>
    public string BadgeAssetName => TabAssetName.Length > 0 ? TabAssetName + "_badge" : "";
}
