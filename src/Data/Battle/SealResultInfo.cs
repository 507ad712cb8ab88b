namespace Tarvo.Data.Battle.EventInfo;

/// <summary>Whether a seal was accepted.</summary>
public sealed class SealResultInfo : BaseInfo
{
    public SealInfo? SealInfo { get; init; }
    public bool IsSuccess { get; init; }
}
