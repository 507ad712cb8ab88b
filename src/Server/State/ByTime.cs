namespace Tarvo.Server.State;

/// <summary>
/// What comes round, by code and by the start of the day, week or fair that it belongs to. What never comes round has the start "".
/// Today's date finds today's record, so nothing is ever reset, and an evening under a wrong date leaves all others as they are.
/// <code>
/// var scores = battles[code, begin] ?? new();      // to read
/// var scores = battles[code, begin] ??= new();     // to change
/// call.Tallies["stamina", call.Today]++;           // a count is 0 until then
/// </code>
/// </summary>
public sealed class ByTime<T> : Dictionary<string, OrderedDictionary<string, T>>
{
    /// <summary>Of each code the times stay that were set last. So a code keeps to one kind: days would push a fair out.</summary>
    const int TimesKept = 12;

    public T? this[string code, string begin]
    {
        get => TryGetValue(code, out var times) && times.TryGetValue(begin, out var known) ? known : default;
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            if (!TryGetValue(code, out var times))
                Add(code, times = []);
            times.Remove(begin);
            times.Add(begin, value);
            if (times.Count > TimesKept)
                times.RemoveAt(0);
        }
    }
}
