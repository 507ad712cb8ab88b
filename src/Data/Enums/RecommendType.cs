namespace Tarvo.Data.Enum;

/// <summary>How well a unit suits a party that is put together automatically.</summary>
public enum RecommendType
{
    NONE = 0,
    BETTER = 1,
    BEST = 2,
}
