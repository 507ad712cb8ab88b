namespace Tarvo.Data.DTO;

/// <summary>A unit of the perk party and how far its perks are.</summary>
public sealed class PerkGrantUnitDTO : Record
{
    public int Index { get; set; }
    public long UnitId { get; set; }
    public int Level { get; set; }
    public int Point { get; set; }
    public List<PerkLevelDTO> PerkLevels { get; set; } = [];

    public bool HasGrantableAndSelectingPerkLevel() =>
        PerkLevels.Exists(level => level.State is PerkLevelDTO.LEVEL_STATE.Grantable or PerkLevelDTO.LEVEL_STATE.Selecting);
}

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

/// <summary>A candidate of a perk draw.</summary>
public sealed class DrawingPerkDTO : Record
{
    public int Index { get; set; }
    public string PassiveAbilityCode { get; set; } = "";
}
