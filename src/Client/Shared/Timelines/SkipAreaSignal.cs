namespace Tarvo.Core;

/// <summary>Lets other components request a skip on a track while it plays.</summary>
public readonly struct SkipAreaSignal(SkipAreaMixerBehaviour mixer)
{
    public bool IsRequiredSkip => mixer.IsRequiredSkip;

    public void RequireSkip() => mixer.IsRequiredSkip = true;
}
