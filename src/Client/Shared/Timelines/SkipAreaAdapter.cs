namespace Tarvo.Core;

/// <summary>Passes skip requests on to its object's timeline. A request counts in the next frame, and only inside a skip area.</summary>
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
