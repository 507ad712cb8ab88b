namespace Tarvo.Data.DTO;

/// <summary>The player's gems. A count of -1 wasn't sent, and models ignore such a record.</summary>
public sealed class GemDTO : Record
{
    public int Paid { get; set; } = -1;
    public int Free { get; set; } = -1;

    public int TotalGem => Paid + Free;
}
