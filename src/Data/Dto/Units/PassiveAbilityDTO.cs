namespace Tarvo.Data.DTO;

/// <summary>A passive ability of an owned unit, which may be its leader ability.</summary>
public sealed class PassiveAbilityDTO : Record
{
    public long Id { get; set; }
    public long UnitId { get; set; }
    public string PassiveAbilityCode { get; set; } = "";
    public string PassiveAbilityGroupCode { get; set; } = "";
    public int Level { get; set; }

    public static PassiveAbilityDTO ForDummy(string code) => new() { PassiveAbilityCode = code };
}
