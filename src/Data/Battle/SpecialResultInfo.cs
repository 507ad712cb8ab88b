namespace Tarvo.Data.Battle.EventInfo;

/// <summary>Whether a special ability was accepted.</summary>
public sealed class SpecialResultInfo : BaseInfo
{
    public bool IsSuccess { get; init; }
}
