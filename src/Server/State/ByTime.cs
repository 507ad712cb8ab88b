namespace Tarvo.Server.State;

/// <summary>
/// Records of things that come round, by code and by the start of their period: a day, a week or a fair. Things that never come round
/// have the start "". Today's date finds today's record, so nothing is ever reset, and playing on a wrong date changes no other record.
/// <code>
/// var scores = battles[code, begin] ?? new();      // to read
/// var scores = battles[code, begin] ??= new();     // to change
/// call.Tallies["stamina", call.Today]++;           // a count is 0 until then
/// </code>
/// </summary>
public sealed class ByTime<T> : Dictionary<string, OrderedDictionary<string, T>>
{
    /// <summary>Periods kept per code, those set last. So use one kind of period for each: days would push a fair out.</summary>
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
