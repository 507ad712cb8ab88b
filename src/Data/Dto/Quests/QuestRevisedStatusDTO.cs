namespace Tarvo.Data.DTO;

/// <summary>
/// A quest's bonuses on the stats of the player's units, in the units of <see cref="CollectionBookDTO"/>. <see cref="Bp"/> is only shown.
/// </summary>
public sealed class QuestRevisedStatusDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string QuestRevisedStatusCode { get; set; } = "";
    public int Hp { get; set; }
    public int Bp { get; set; }
    public int Mp { get; set; }
    public int Intellect { get; set; }
    public int Agility { get; set; }
    public int Offense { get; set; }
    public int DefenseRatio { get; set; }
    public int CriticalRatio { get; set; }
    public int CriticalDamageRatio { get; set; }
}
