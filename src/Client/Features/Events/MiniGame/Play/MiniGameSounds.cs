using Tarvo.Shared;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>Plays the sounds of a run on a fixed set of sources. If none is free, drops the sound: late, it would only confuse.</summary>
sealed class MiniGameSounds : Component
{
    public const string Start = "charge",
        TimeUp = "fanfare",
        Failed = "error",
        Reroll = "peel",
        RerollReady = "count",
        ShieldUse = "guard";

    const string Note = "select",
        Applause = "star",
        Stick = "stick",
        Head = "seal";

    /// <summary>The scale that hits in a row climb, in semitones. Each round of the combo starts it again.</summary>
    static readonly int[] _climb = [-12, -10, -8, -5, -3, 0, 2, 4, 7, 9];

    /// <summary>Indexed by the kind of the head.</summary>
    static readonly string[] _headEffects = ["buff", "lock", "heal", "magic"];

    readonly AudioSource[] _seAudioSources = [.. Enumerable.Range(0, 12).Select(static _ => new AudioSource())];

    public MiniGameSounds()
    {
        foreach (var source in _seAudioSources)
            this.Put(source);

        // Create them now, so that the first tap needn't wait.
        foreach (
            var name in (string[])[Start, TimeUp, Failed, Reroll, RerollReady, ShieldUse, Note, Applause, Stick, Head, .. _headEffects]
        )
            _ = SynthSounds.Of(name);
    }

    public void PlayHand(HAND_SE_TYPE type) =>
        Play(
            type switch
            {
                HAND_SE_TYPE.FAILED => Failed,
                HAND_SE_TYPE.HEAD => Head,
                _ => Stick,
            }
        );

    public void PlayCombo(int combo)
    {
        if (combo < 1)
            return;
        Play(Note, MathF.Pow(2, _climb[(combo - 1) % _climb.Length] / 12f));
        if (combo % ComboView.Round == 0)
            Play(Applause);
    }

    public void PlayHeadEffect(SealEnum.KIND kind) => Play(_headEffects[(int)kind % _headEffects.Length]);

    public void Play(string name, float pitch = 1)
    {
        if (
            SynthSounds.Of(name) is not { IsCompletedSuccessfully: true } clip
            || Array.Find(_seAudioSources, static s => !s.IsPlaying) is not { } source
        )
            return;
        source.Pitch = pitch;
        source.PlayOneShot(clip.Result);
    }
}
