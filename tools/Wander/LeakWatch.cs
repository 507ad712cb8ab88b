using System.Runtime.CompilerServices;
using Mirel.Engine;

namespace Tarvo.Wander;

/// <summary>Remembers presenters by weak references, and finds those that are gone from the stage but still in memory.</summary>
sealed class LeakWatch
{
    readonly ConditionalWeakTable<Component, object?> _seen = [];

    public void Watch(IEnumerable<Component> parts)
    {
        foreach (var part in parts)
            _seen.TryAdd(part, null);
    }

    public IEnumerable<string> Report()
    {
        GC.Collect();
        return _seen
            .Where(pair => pair.Key.IsGone)
            .CountBy(pair => pair.Key.GetType().FullName!)
            .OrderByDescending(kind => kind.Value)
            .Select(kind => $"{kind.Value, 6} {kind.Key}");
    }
}
