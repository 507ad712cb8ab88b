using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>An active ability of an owned unit. The level of a special ability is the unit's limit-break level.</summary>
public sealed class ActiveAbilityDTO : Record
{
    public long Id { get; set; }
    public long UnitId { get; set; }
    public string ActiveAbilityCode { get; set; } = "";
    public string ActiveAbilityGroupCode { get; set; } = "";
    public int Level { get; set; }

    public static ActiveAbilityDTO ForDummy(string code) => new() { ActiveAbilityCode = code };

    public static ActiveAbilityDTO ForDummy(ActiveAbilityMaster master) =>
        new()
        {
            ActiveAbilityCode = master.Code,
            ActiveAbilityGroupCode = master.GroupCode,
            Level = master.Level,
        };
}
