namespace Tarvo.Data.Master;

/// <summary>The increase of the enemies' strength from a level on.</summary>
public sealed class TournamentEnemyLevelBoostMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int FromLevel { get; init; }
    public float HpBoostRatio { get; init; }
    public float OffenseBoostRatio { get; init; }
}
