using System.Collections.Concurrent;
using Tarvo.Art.Sound;
using Tarvo.Data.Container;

namespace Tarvo.Shared;

/// <summary>Sounds that the program makes itself: each once, beside the game, when it is first needed.</summary>
static class SynthSounds
{
    static readonly ConcurrentDictionary<string, Task<AudioClip>> _known = new(StringComparer.Ordinal);

    public static Task<AudioClip> Of(string name) => _known.GetOrAdd(name, Make);

    static Task<AudioClip> Make(string name)
    {
        // A misspelt name would pass for a tap, and nobody would notice.
        if (SoundWork.Named(name) is var known && (!SoundWork.Effects.Contains(known) || (known == "click" && name != known)))
            Log.Error($"There is no sound effect named {name}.");
        // Those of the buttons are there since the start, and answer at once.
        return Enum.TryParse<SystemSEData.Kind>(name, ignoreCase: true, out var kind) && SystemSounds.Data.GetSeData(kind) is { } ready
            ? Task.FromResult(ready)
            : Task.Run(() => AudioClip.FromWav(name, SoundWork.ToWav(name)));
    }

    /// <summary>Sounds at the nearest source above the part.</summary>
    public static async Task PlaySound(this Component part, string name)
    {
        var clip = await Of(name);
        if (!part.IsGone)
            CustomButton.GetAudioSource(part.Object)?.PlayOneShot(clip);
    }
}
