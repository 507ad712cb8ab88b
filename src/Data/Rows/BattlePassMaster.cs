namespace Tarvo.Data.Master;

/// <summary>A season of levels with rewards in free and paid courses.</summary>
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
    public int RequireGemAmount { get; init; } // gems that buying one level costs
    public int WeeklyExpLimit { get; init; }

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>A pass without an end has already ended.</summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MinValue);

    public string FeaturedItemName => "featured_item_" + AssetName;

    public string BGName => "bg_" + AssetName;
}

/// <summary>A course of a pass.</summary>
public sealed class BattlePassCourseMaster : Record
{
    public string Code { get; init; } = "";
    public string BattlePassCode { get; init; } = "";
    public string Name { get; init; } = "";
    public bool IsPaid { get; init; }
    public string BattlePassRewardItemGroupCode { get; init; } = "";
    public int SortOrder { get; init; }
}

/// <summary>The experience that a level takes.</summary>
public sealed class BattlePassLevelMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
    public int Exp { get; init; }
}

/// <summary>What a level gives.</summary>
public sealed class BattlePassRewardItemMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool IsPickup { get; init; }
}
