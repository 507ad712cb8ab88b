/*
 * Copies a live squad into a preset squad: Of creates the object, and SetDummyData fills it and
 * has each position copied in turn.
 */
namespace Tarvo.Data.DTO;

/// <summary>A squad of a saved formation.</summary>
public sealed class SquadPresetDTO : Record
{
    public int Index { get; set; }
    public int LeaderIndex { get; set; }
    public List<SquadPresetUnitDTO> SquadUnits { get; set; } = [];

    public static SquadPresetDTO Of(SquadDTO squad)
    {
        SquadPresetDTO preset = new();
        preset.SetDummyData(squad);
        return preset;
    }

    public void SetDummyData(SquadDTO squad)
    {
        Index = squad.Index;
        LeaderIndex = squad.LeaderIndex;
        // Builds new unit objects, so later edits to the squad don't reach the preset.
        SquadUnits = [.. squad.SquadUnits.Select(SquadPresetUnitDTO.Of)];
    }

    public SquadPresetUnitDTO? GetUnit(int positionIndex) => SquadUnits.Find(unit => unit.Index == positionIndex);
}
