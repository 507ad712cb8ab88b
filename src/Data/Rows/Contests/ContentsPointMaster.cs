namespace Tarvo.Data.Master;

/// <summary>Points that accumulate over a content's period and give rewards at certain steps.</summary>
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
