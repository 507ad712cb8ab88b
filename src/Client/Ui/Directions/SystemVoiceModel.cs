using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>The voices in use; buttons sound as ever while there are none.</summary>
public sealed class SystemVoiceModel
{
    public SystemVoicePack? VoicePack { get; set; }

    public AudioClip? GetLoginButtonVoiceClip() => VoicePack?.GetLoginButtonVoiceClip();

    public AudioClip? GetEventButtonVoiceClip(string eventCode) => VoicePack?.GetEventButtonVoiceClip(eventCode);
}
