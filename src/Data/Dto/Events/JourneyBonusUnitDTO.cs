using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A unit that gives a bonus.</summary>
public sealed class JourneyBonusUnitDTO : Record
{
    public string UnitCode { get; set; } = "";
    public UnitMaster? UnitMaster { get; private set; }

    /// <summary>Whether the player owns the unit.</summary>
    public bool HasBonusUnit { get; private set; }

    public void SetData(UnitMaster? unitMaster, bool hasBonusUnit)
    {
        UnitMaster = unitMaster;
        HasBonusUnit = hasBonusUnit;
    }
}
