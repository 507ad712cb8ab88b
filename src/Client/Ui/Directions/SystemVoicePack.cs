/*
 * Picks a random voice for the login button or for an event's button. Both getters end in
 * PickUpVoiceRandom, which returns null for an empty list, so callers must expect to get no voice.
 */
namespace Tarvo.Model;

/// <summary>Voices that greet the player when a button is pressed.</summary>
public class SystemVoicePack
{
    /// <param name="Key">An event's code.</param>
    public sealed record AudioClipWithKey(string Key, IReadOnlyList<AudioClip> VoiceClips);

    public IReadOnlyList<AudioClip> LoginButtonVoiceClips { get; init; } = [];
    public IReadOnlyList<AudioClipWithKey> EventButtonVoiceClips { get; init; } = [];

    public virtual AudioClip? GetLoginButtonVoiceClip() => PickUpVoiceRandom(LoginButtonVoiceClips);

    /// <summary>
    /// The first entry with this code counts. An unknown code becomes an empty list and so gives
    /// null.
    /// </summary>
    public virtual AudioClip? GetEventButtonVoiceClip(string eventCode) =>
        PickUpVoiceRandom(EventButtonVoiceClips.FirstOrDefault(clips => clips.Key == eventCode)?.VoiceClips ?? []);

    protected static AudioClip? PickUpVoiceRandom(IReadOnlyList<AudioClip> audioClips) =>
        audioClips.Count == 0 ? null : audioClips[Stage.Current.Random.Next(audioClips.Count)];
}
