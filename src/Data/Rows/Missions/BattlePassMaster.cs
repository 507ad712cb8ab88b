namespace Tarvo.Data.Master;

/// <summary>A season with levels and their rewards, in free and paid courses.</summary>
public sealed class BattlePassMaster : Record
{
    public enum BattlePassKindEnum
    {
        Normal = 1,
        Event = 2,
    }

    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public BattlePassKindEnum Kind { get; init; }
    public string AssetName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
    public string BattlePassLevelGroupCode { get; init; } = "";
    public string Description { get; init; } = "";
    public int RequireGemAmount { get; init; } // the cost of one level
    public int WeeklyExpLimit { get; init; }

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>The earliest date if there is none, so that the pass is over.</summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MinValue);

    public string FeaturedItemName => "featured_item_" + AssetName;

    public string BGName => "bg_" + AssetName;
}
