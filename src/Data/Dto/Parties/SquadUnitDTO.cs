namespace Tarvo.Data.DTO;

/// <summary>A position of a squad. Unit id 0 means that it is empty.</summary>
public sealed class SquadUnitDTO : Record
{
    public SquadUnitDTO() { }

    public SquadUnitDTO(long unitId, int index)
    {
        UnitID = unitId;
        Index = index;
    }

    [JsonPropertyName("unit_id")]
    public long UnitID { get; set; }
    public int Index { get; set; }

    public bool IsLeader { get; private set; }

    public void UpdateUnitID(long unitID) => UnitID = unitID;

    public void SetIsLeader(bool isLeader) => IsLeader = isLeader;
}
