namespace Tarvo.Data.DTO;

/// <summary>A unit of the perk party, and the progress of its perks.</summary>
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
