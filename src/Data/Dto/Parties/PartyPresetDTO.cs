namespace Tarvo.Data.DTO;

/// <summary>A saved formation. The party's current one is listed with them, with the id -1.</summary>
public sealed class PartyPresetDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }
    public string Name { get; set; } = "";
    public List<SquadPresetDTO> Squads { get; set; } = [];

    public void UpdatePresetName(string presetName) => Name = presetName;

    public void SetDummyData(PartyDTO party)
    {
        ID = -1;
        Name = "現在の編成";
        Squads = [.. party.Squads.Select(SquadPresetDTO.Of)];
    }
}
