namespace Tarvo.Data.DTO;

/// <summary>What the last score is made of.</summary>
public sealed class ScoreDetailDTO : Record
{
    public long TotalScore { get; init; }
    public long ClearScore { get; init; }
    public long EnemyHpScore { get; init; }
    public long BattleTotalTimeScore { get; init; }
}
