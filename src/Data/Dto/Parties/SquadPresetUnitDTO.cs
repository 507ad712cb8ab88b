/*
 * Copies a squad position's index and unit id into an object of its own, so that later changes to
 * the position don't show here.
 */
namespace Tarvo.Data.DTO;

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
