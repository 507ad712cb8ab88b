namespace Tarvo.Data.DTO;

/// <summary>A flat bonus that the album gives to the units of one position.</summary>
public sealed class PassiveStatusDTO : Record
{
    public long Id { get; set; }
    public long CollectionBookId { get; set; }
    public int Kind { get; set; }
    public int Value { get; set; }

    public SealStatus.SupportBonus KindEnum => (SealStatus.SupportBonus)Kind;
}
