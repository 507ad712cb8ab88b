using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>The voices in use; a button for which the pack has none sounds as ever.</summary>
public sealed class SystemVoiceModel
{
    readonly Lazy<SystemVoicePack> _voicePack = new(static () => new() { LoginButtonVoiceClips = [Chirp()] });

    public AudioClip? GetLoginButtonVoiceClip() => _voicePack.Value.GetLoginButtonVoiceClip();

    public AudioClip? GetEventButtonVoiceClip(string eventCode) => _voicePack.Value.GetEventButtonVoiceClip(eventCode);

    /// <summary>The guide's voice, as in the stories.</summary>
    static AudioClip Chirp() => AudioClip.FromWav("chirp", Art.Sound.SoundWork.ToWav("chirp"));
}
