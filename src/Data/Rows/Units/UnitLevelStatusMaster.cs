/*
 * Holds a unit's stats at one level, all as integers, and declares them itself instead of
 * inheriting from StatusMaster, so code written for StatusMaster does not accept these rows.
 */
namespace Tarvo.Data.Master;

/// <summary>A unit's stats at one level.</summary>
public sealed class UnitLevelStatusMaster : Record
{
    public string Code { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public int Level { get; init; }

    public int HP { get; init; }
    public int MP { get; init; }
    public int Offense { get; init; }
    public int Intellect { get; init; }
    public int Agility { get; init; }
    public int DefenseRatio { get; init; }
    public int CriticalRatio { get; init; }
    public int CriticalDamageRatio { get; init; }
}
