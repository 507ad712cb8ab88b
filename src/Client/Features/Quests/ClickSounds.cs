namespace Tarvo.Shared;

static class ClickSounds
{
    /// <summary>Longer than any click sound, in seconds. A source that plays on is playing something else.</summary>
    const double Longest = 1;

    /// <summary>Waits for the sound of a button's click, so that the end of its screen doesn't cut it off.</summary>
    public static async Task WaitSE(SceneObject place, CancellationToken cancellation)
    {
        if (AudioMixer.Main.Se.Decibels <= AudioMixerGroup.Silent || CustomButton.GetAudioSource(place) is not { } source)
            return;
        var end = Time.Now + Longest;
        await Wait.NextFrame(cancellation);
        await Wait.While(() => source.IsPlaying && Time.Now < end, cancellation);
    }
}
