/*
 * An immutable snapshot of computed stats. UnitDTO builds a new one for each recalculation and
 * swaps the reference, so an instance obtained earlier keeps its old numbers.
 */
namespace Tarvo.Data.DTO;

/// <summary>The eight stats of a unit, computed by the client: either its additional stats or its totals.</summary>
public sealed class UnitStatusDTO(
    string unitCode,
    decimal hp,
    decimal mp,
    decimal offense,
    decimal defenseRatio,
    decimal intellect,
    decimal agility,
    decimal criticalRatio,
    decimal criticalDamageRatio
)
{
    public string UnitCode { get; } = unitCode;
    public decimal HP { get; } = hp;
    public decimal MP { get; } = mp;
    public decimal Offense { get; } = offense;
    public decimal DefenseRatio { get; } = defenseRatio;
    public decimal Intellect { get; } = intellect;
    public decimal Agility { get; } = agility;
    public decimal CriticalRatio { get; } = criticalRatio;
    public decimal CriticalDamageRatio { get; } = criticalDamageRatio;

    /// <summary>
    /// A type outside the eight stats gives 0, as in UnitDTO.GetBaseStatus, so a newly added type
    /// needs a case in both.
    /// </summary>
    public decimal GetStatus(StatusType.TYPE type) =>
        type switch
        {
            StatusType.TYPE.Hp => HP,
            StatusType.TYPE.Mp => MP,
            StatusType.TYPE.Offense => Offense,
            StatusType.TYPE.DefenseRatio => DefenseRatio,
            StatusType.TYPE.Intellect => Intellect,
            StatusType.TYPE.Agility => Agility,
            StatusType.TYPE.CriticalRatio => CriticalRatio,
            StatusType.TYPE.CriticalDamageRatio => CriticalDamageRatio,
            _ => 0,
        };

    /// <summary>
    /// Cuts the fraction off toward zero, so 99.9 becomes 99. A value beyond the range of int
    /// throws an OverflowException.
    /// </summary>
    public int GetDisplayStatus(StatusType.TYPE type) => (int)GetStatus(type);
}
