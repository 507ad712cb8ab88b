namespace Tarvo.Data.Master;

/// <summary>A picture that is uncovered mission by mission.</summary>
public sealed class MissionPanelMaster : Record
{
    /// <summary>Replaces the picture of the bonus while a panel isn't open.</summary>
    public const string NotOpenAssetName = "mission_panel_closed";

    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int DisplayOrder { get; init; }
    public string MissionCategoryCode { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    public string CompBonusAssetName => AssetName + "_comp";

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MaxValue);

    public bool IsAvailable => Period.IsNow(BeginningAtDateTime, EndAtDateTime);
}
