namespace Tarvo.Shared;

static class ClickSounds
{
    /// <summary>Longer than any click: a source that plays on is playing something else.</summary>
    const double Longest = 1;

    /// <summary>Lets a button's click be heard before its screen goes.</summary>
    public static async Task WaitSE(SceneObject place, CancellationToken cancellation)
    {
        if (AudioMixer.Main.Se.Decibels <= AudioMixerGroup.Silent || CustomButton.GetAudioSource(place) is not { } source)
            return;
        var end = Time.Now + Longest;
        await Wait.NextFrame(cancellation);
        await Wait.While(() => source.IsPlaying && Time.Now < end, cancellation);
    }
}
