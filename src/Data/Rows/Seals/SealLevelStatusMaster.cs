namespace Tarvo.Data.Master;

/// <summary>A seal's stats at one level.</summary>
public sealed class SealLevelStatusMaster : StatusMaster
{
    public long Id { get; init; }
    public string SealCode { get; init; } = "";
    public int Level { get; init; }
    public int Cost { get; init; }

    /// <summary>The seal's ability at this level.</summary>
    public string ActiveAbilityCode { get; init; } = "";
}
