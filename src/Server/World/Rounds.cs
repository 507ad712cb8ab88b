using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Fairs, passes and their missions come round under the same names; a new time begins them anew.</summary>
static class Rounds
{
    /// <summary>Whether something has begun again since the player last met it. True once for each time.</summary>
    public static bool BeginsAnew(this Call call, string code, string beginningAt)
    {
        var began = call.State.Get<RoundsSection>().Began;
        var isKnown = began.TryGetValue(code, out var last);
        began[code] = beginningAt;
        return isKnown && last != beginningAt;
    }
}
