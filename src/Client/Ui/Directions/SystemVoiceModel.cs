namespace Tarvo.Model;

/// <summary>The voices in use. Buttons without one play their usual sound.</summary>
public sealed class SystemVoiceModel
{
    /// <summary>The event that the guide invites the player to.</summary>
    const string NightMarket = "event_0001";

    readonly Lazy<SystemVoicePack> _voicePack = new(static () =>
    {
        // The guide's voice, as in the stories.
        var (chirp, coo) = (Voice("chirp"), Voice("coo"));
        return new() { LoginButtonVoiceClips = [chirp], EventButtonVoiceClips = [new(NightMarket, [chirp, coo])] };
    });

    public AudioClip? GetLoginButtonVoiceClip() => _voicePack.Value.GetLoginButtonVoiceClip();

    public AudioClip? GetEventButtonVoiceClip(string eventCode) => _voicePack.Value.GetEventButtonVoiceClip(eventCode);

    static AudioClip Voice(string name) => AudioClip.FromWav(name, Art.Sound.SoundWork.ToWav(name));
}
