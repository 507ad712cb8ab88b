using Mirel.Engine;

namespace Tarvo.Core;

/// <summary>Hands a wish to skip on to the timeline of its object. A wish counts in the next frame, and only inside a skip area.</summary>
public sealed class SkipAreaAdapter : Mirel.Engine.Component
{
    readonly Dictionary<string, int> _wishes = [];

    public void RequireSkip(string id) => _wishes[id] = Time.Frame;

    public void Clear() => _wishes.Clear();

    internal bool Take(string id) => _wishes.Remove(id, out var frame) && Time.Frame - frame <= 1;
}
