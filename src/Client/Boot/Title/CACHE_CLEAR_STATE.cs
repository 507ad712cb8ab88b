/*
 * Tells how a cache clear ended; NONE means nothing to report.
 */
namespace Tarvo.Model.Title;

public enum CACHE_CLEAR_STATE
{
    NONE = 0,
    COMPLETE = 1,
    FAILED = 2,
}
