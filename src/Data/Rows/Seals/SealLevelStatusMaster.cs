namespace Tarvo.Data.Master;

/// <summary>A seal's values at one level.</summary>
public sealed class SealLevelStatusMaster : StatusMaster
{
    public long Id { get; init; }
    public string SealCode { get; init; } = "";
    public int Level { get; init; }
    public int Cost { get; init; }

    /// <summary>The ability that the seal has at this level.</summary>
    public string ActiveAbilityCode { get; init; } = "";
}
