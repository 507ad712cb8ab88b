namespace Tarvo.Data.DTO;

/// <summary>A slot of a seal deck. Seal id 0 means that it is empty.</summary>
public sealed class PartyDeckSealDTO : Record
{
    public PartyDeckSealDTO() { }

    public PartyDeckSealDTO(long sealId, int index)
    {
        SealID = sealId;
        Index = index;
    }

    [JsonPropertyName("seal_id")]
    public long SealID { get; set; }
    public int Index { get; set; }

    public void UpdateSealID(long id) => SealID = id;
}
