/*
 * Wraps the given card in a body and plays a clip of 0.85 s on it, with an event at the moment of
 * impact that calls PlayDamage. Initialize supplies the callback and the mixer group, and adds a
 * burst of particles that suits the kind of seal. The sound isn't part of the clip; the owner
 * starts it through PlaySE.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>The animation of a seal that falls onto a unit, sticks, and peels off.</summary>
public sealed class SealUseAnimationView : BaseView
{
    const float Hit = .24f;

    /// <summary>Indexed by the kind of seal.</summary>
    static readonly (string Sign, SKColor Hue)[] _particles =
    [
        (Sign.Sword, Palette.Coral),
        (Sign.Shield, Element.Blue.Hue()),
        (Sign.Cure, Palette.Mint),
        (Sign.Star, Palette.Gold),
    ];

    readonly ClipPlayer _animation;
    readonly AudioSource _audioSource = new();
    Action? _playDamage;

    public SealUseAnimationView(SceneObject card)
    {
        var body = new SceneObject("Body").Put(card);
        body.Add(new CanvasGroup());
        Object.Put(body);
        // The seal shrinks from 1.7 to 0.94 and turns from 8 to 0 until 0.24 s, when the event
        // fires. It rests from 0.32 s to 0.7 s, then shrinks and fades.
        _animation = new ClipPlayer(
            new Clip("Use", .85f)
                .Scale("Body", (0, 1.7f), (Hit, .94f), (.32f, 1), (.7f, 1), (.85f, .9f))
                .Rotation("Body", (0, 8), (Hit, 0))
                .Alpha("Body", (0, 0), (.08f, 1), (.7f, 1), (.85f, 0))
                .Event(Hit, nameof(PlayDamage))
        )
        {
            PlaysOnEnable = true,
        };
        this.With(_audioSource).With(_animation);
    }

    public bool IsPlaying => _animation.IsPlaying;

    public void Initialize(BattleSealDTO? battleSealDTO, Action playDamage, AudioMixerGroup mixerGroup)
    {
        (_playDamage, _audioSource.Group) = (playDamage, mixerGroup);
        // The callback is already stored, so a missing seal still reports its hit and only goes
        // without particles.
        if (battleSealDTO is null)
            return;

        // A seal without a master counts as kind 0. Kinds outside the table are clamped, so 5
        // takes the entry at index 3.
        var (sign, hue) = _particles[Math.Clamp((int)(battleSealDTO.SealMaster?.Kind ?? 0), 0, 3)];
        var burst = new ParticleSystem(
            new()
            {
                Burst = 10,
                Duration = .1f,
                Life = .6f,
                Speed = 260,
                Gravity = -120,
                Size = .8f,
                Colors = [hue, hue.Light(.35f)],
                Shape = Shape.Svg(sign),
            }
        )
        {
            TakesHits = false,
        };
        Object.Put(burst);
        burst.Object.SetFirst();
    }

    /// <summary>
    /// Called by the clip's event through its name, so it is needed although no code here calls it
    /// directly.
    /// </summary>
    void PlayDamage() => _playDamage?.Invoke();

    public void PlaySE() => Sound().Forget();

    async Task Sound() => _audioSource.PlayOneShot(await LoadAudioAsset("se_seal"));
}
