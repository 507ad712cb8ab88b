namespace Tarvo.Data.DTO;

/// <summary>One perk level of a unit: the candidates drawn at it, and the one that was confirmed.</summary>
public sealed class PerkLevelDTO : Record
{
    public enum LEVEL_STATE
    {
        None = 0,
        Grantable = 1,
        Selecting = 2,
        Confirmed = 3,
    }

    public int Level { get; set; }
    public LEVEL_STATE State { get; set; }
    public int RepickCount { get; set; }
    public string PassiveAbilityCode { get; set; } = "";
    public List<DrawingPerkDTO> PerkDrawingResults { get; set; } = [];
    public string PerkTableCode { get; set; } = "";
}
