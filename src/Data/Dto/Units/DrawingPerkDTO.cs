namespace Tarvo.Data.DTO;

/// <summary>A candidate of a perk draw.</summary>
public sealed class DrawingPerkDTO : Record
{
    public int Index { get; set; }
    public string PassiveAbilityCode { get; set; } = "";
}
