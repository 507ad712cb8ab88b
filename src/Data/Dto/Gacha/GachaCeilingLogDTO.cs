/*
 * Carries one exchange as the points and counts before and after it, which are stored as received
 * and not calculated or checked here.
 */
namespace Tarvo.Data.DTO;

/// <summary>An exchange of ceiling points.</summary>
public sealed class GachaCeilingLogDTO : Record
{
    public long Id { get; init; }
    public long PlayerId { get; init; }
    public string GachaCeilingCode { get; init; } = "";
    public int RequiredPoint { get; init; }
    public int BeforePoint { get; init; }
    public int AfterPoint { get; init; }
    public int BeforeCount { get; init; }
    public int AfterCount { get; init; }
}
