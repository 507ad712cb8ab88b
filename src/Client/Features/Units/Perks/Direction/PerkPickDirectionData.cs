namespace Tarvo.Data;

/// <summary>The perk level of a unit whose candidates have just been drawn.</summary>
public sealed class PerkPickDirectionData
{
    public long UnitId { get; init; }
    public int TargetLevel { get; init; }
}
