namespace Tarvo.Core;

/// <summary>All that others may do with a skip track while it plays.</summary>
public readonly struct SkipAreaSignal(SkipAreaMixerBehaviour mixer)
{
    public bool IsRequiredSkip => mixer.IsRequiredSkip;

    public void RequireSkip() => mixer.IsRequiredSkip = true;
}
