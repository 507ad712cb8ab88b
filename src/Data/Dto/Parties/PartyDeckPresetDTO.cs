namespace Tarvo.Data.DTO;

/// <summary>A saved seal deck. The party's current deck is listed first, with the id -1.</summary>
public sealed class PartyDeckPresetDTO : Record
{
    public PartyDeckPresetDTO() { }

    /// <summary>Creates a deck of empty slots.</summary>
    public PartyDeckPresetDTO(int sealCount)
        : this([.. Enumerable.Range(0, sealCount).Select(index => new PartyDeckSealDTO(0, index))]) { }

    public PartyDeckPresetDTO(PartyDeckPresetDTO dto, List<PartyDeckSealDTO> seals)
        : this(seals)
    {
        Id = dto.Id;
        Name = dto.Name;
    }

    public PartyDeckPresetDTO(List<PartyDeckSealDTO> seals) => PartySeals = seals;

    public long Id { get; set; }
    public string Name { get; set; } = "";
    public List<PartyDeckSealDTO> PartySeals { get; set; } = [];

    public void SetCurrentDeckData()
    {
        Id = -1;
        Name = "現在のデッキ";
    }
}
