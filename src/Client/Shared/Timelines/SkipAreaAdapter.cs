namespace Tarvo.Core;

/// <summary>Hands a wish to skip on to the timeline of its object. A wish counts in the next frame, and only inside a skip area.</summary>
public sealed class SkipAreaAdapter : Mirel.Engine.Component
{
    readonly Dictionary<string, SkipAreaSignal> _signalDic = [];

    public void Register(string id, SkipAreaMixerBehaviour mixer) => _signalDic[id] = new(mixer);

    public void Clear() => _signalDic.Clear();

    public void RequireSkip(string id)
    {
        if (_signalDic.TryGetValue(id, out var signal))
            signal.RequireSkip();
    }
}
