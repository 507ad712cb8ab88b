/*
 * Links a journey's slot to its unit's master, which stays null until SetData supplies it.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A slot for a unit.</summary>
public sealed class JourneyUnitDTO : Record
{
    public long UnitId { get; set; }
    public UnitMaster? UnitMaster { get; private set; }

    public void SetData(UnitMaster? unitMaster) => UnitMaster = unitMaster;
}
