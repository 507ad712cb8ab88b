namespace Tarvo.Data.Master;

/// <summary>An exchange for the points that the player earns with draws.</summary>
public sealed class GachaCeilingMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
}
