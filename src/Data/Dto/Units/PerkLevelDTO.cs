namespace Tarvo.Data.DTO;

/// <summary>A perk level of a unit, with the candidates drawn for it and the confirmed one.</summary>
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
