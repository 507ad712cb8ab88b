namespace Tarvo.Data.Battle.EventInfo;

/// <summary>A seal of the deck.</summary>
public sealed class SealInfo : BaseInfo
{
    public int Id { get; init; }
    public int HandIndex { get; init; }
}
