/*
 * Holds saved formations as a tree of preset, squads and positions, and can build the same tree
 * from the live party. SetDummyData starts the copy at the top, and the Of methods of the squad
 * and the position carry it down. Every level gets new objects, so the result is a snapshot that
 * later edits to the party don't change.
 */
namespace Tarvo.Data.DTO;

/// <summary>A saved formation. The party's current one is listed beside them under an id of -1.</summary>
public sealed class PartyPresetDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }
    public string Name { get; set; } = "";
    public List<SquadPresetDTO> Squads { get; set; } = [];

    public void UpdatePresetName(string presetName) => Name = presetName;

    /// <summary>
    /// Overwrites the id, name and squads of this object. The party's seals aren't copied.
    /// </summary>
    public void SetDummyData(PartyDTO party)
    {
        ID = -1;
        Name = "現在の編成";
        Squads = [.. party.Squads.Select(SquadPresetDTO.Of)];
    }
}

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
        SquadUnits = [.. squad.SquadUnits.Select(SquadPresetUnitDTO.Of)];
    }

    /// <summary>
    /// Matches the stored Index, not the place in the list, and returns null if no position has it.
    /// </summary>
    public SquadPresetUnitDTO? GetUnit(int positionIndex) => SquadUnits.Find(unit => unit.Index == positionIndex);
}

/// <summary>A position of a saved formation.</summary>
public sealed class SquadPresetUnitDTO : Record
{
    public int Index { get; set; }

    [JsonPropertyName("unit_id")]
    public long UnitID { get; set; }

    public static SquadPresetUnitDTO Of(SquadUnitDTO unit)
    {
        SquadPresetUnitDTO preset = new();
        preset.SetDummyData(unit);
        return preset;
    }

    public void SetDummyData(SquadUnitDTO unit)
    {
        Index = unit.Index;
        UnitID = unit.UnitID;
    }
}
