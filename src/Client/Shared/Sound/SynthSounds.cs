using System.Collections.Concurrent;
using Tarvo.Art.Sound;
using Tarvo.Data.Container;

namespace Tarvo.Shared;

/// <summary>Sound effects that the program generates in the background when they are first needed, each only once.</summary>
static class SynthSounds
{
    static readonly ConcurrentDictionary<string, Task<AudioClip>> _known = new(StringComparer.Ordinal);

    public static Task<AudioClip> Of(string name) => _known.GetOrAdd(name, Make);

    static Task<AudioClip> Make(string name)
    {
        // A misspelt name would fall back to the sound of a tap, and nobody would notice.
        if (SoundWork.Named(name) is var known && (!SoundWork.Effects.Contains(known) || (known == "click" && name != known)))
            Log.Error($"There is no sound effect named {name}.");
        // The sounds of buttons are ready from the start.
        return Enum.TryParse<SystemSEData.Kind>(name, ignoreCase: true, out var kind) && SystemSounds.Data.GetSeData(kind) is { } ready
            ? Task.FromResult(ready)
            : Task.Run(() => AudioClip.FromWav(name, SoundWork.ToWav(name)));
    }

    /// <summary>Plays a sound on the nearest audio source above the component.</summary>
    public static async Task PlaySound(this Component part, string name)
    {
        var clip = await Of(name);
        if (!part.IsGone)
            CustomButton.GetAudioSource(part.Object)?.PlayOneShot(clip);
    }
}
