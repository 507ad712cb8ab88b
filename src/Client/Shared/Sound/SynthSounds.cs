using System.Collections.Concurrent;
using Mirel.Engine;
using Tarvo.Art.Sound;

namespace Tarvo.Shared;

/// <summary>Sounds that the program makes itself: each once, beside the game, when it is first needed.</summary>
static class SynthSounds
{
    static readonly ConcurrentDictionary<string, Task<AudioClip>> _known = new(StringComparer.Ordinal);

    public static Task<AudioClip> Of(string name) =>
        _known.GetOrAdd(name, static n => Task.Run(() => AudioClip.FromWav(n, SoundWork.ToWav(n))));

    /// <summary>Sounds at the nearest source above the part.</summary>
    public static async Task PlaySound(this Component part, string name)
    {
        var clip = await Of(name);
        if (!part.IsGone)
            CustomButton.GetAudioSource(part.Object)?.PlayOneShot(clip);
    }
}
