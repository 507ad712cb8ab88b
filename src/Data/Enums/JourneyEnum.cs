/*
 * Numbers the states, success chances, staged scenes and spoken lines of journeys.
 */
namespace Tarvo.Data.Enum;

public static class JourneyEnum
{
    public enum KIND
    {
        AttributeKind = 0,
        Category = 1,
        Kind = 2,
    }

    public enum STATUS
    {
        None = 0,
        OnJourney = 1,
        Complete = 2,
    }

    /// <summary>
    /// Rises with the chance, from Low = 0 to Definitely = 3, so values can be compared by size.
    /// </summary>
    public enum GREAT_SUCCESSABILITY
    {
        Low = 0,
        Middle = 1,
        High = 2,
        Definitely = 3,
    }

    public enum DIRECTION_ENUM
    {
        StartJourney = 0,
        EndJourney = 1,
        SuspendJourney = 2,
    }

    /// <summary>
    /// The combined case is 3, the sum of HUGE_SUCCESS = 1 and FEATURED_DROP = 2.
    /// </summary>
    public enum SERIF_KIND
    {
        NORMAL = 0,
        HUGE_SUCCESS = 1,
        FEATURED_DROP = 2,
        HUGE_SUCCESS_AND_FEATURED_DROP = 3,
    }
}
