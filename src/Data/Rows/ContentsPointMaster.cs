namespace Tarvo.Data.Master;

/// <summary>Points that add up over a content's period and give rewards step by step.</summary>
public sealed class ContentsPointMaster : Record
{
    public enum KIND
    {
        AccumulatedPoints = 0,
        AccumulatedDamage = 1,
        MaxScoreAllOutBattle = 5,
        TotalScoreAllOutBattle = 6,
        Tournament = 7,
        MiniGameThree = 1001,
        MiniGameThreeDaily = 1002,
    }

    public string Code { get; init; } = "";
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}

/// <summary>A step, reached at so many points.</summary>
public sealed class ContentsPointItemMaster : Record
{
    public string Code { get; init; } = "";
    public string ContentsPointCode { get; init; } = "";
    public int Value { get; init; }
    public string IsLoop { get; init; } = ""; // a flag that travels as text
    public bool IsRecommend { get; init; }
}

/// <summary>What a step gives.</summary>
public sealed class ContentsPointRewardMaster : Record
{
    public string Code { get; init; } = "";
    public string ContentsPointItemCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
