using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>Plays effects, and removes each one at its end.</summary>
public sealed class AbilityAnimationView : BaseView
{
    const float THOUSAND_FRACTION = 1000;

    AudioMixerGroup _audioMixerGroup = AudioMixer.Main.Se;

    /// <summary>How far blows spread, so that they land all over a large unit and not in one spot.</summary>
    public float Scatter { get; set; }

    public void Initialize(AudioMixerGroup? mixerGroup) => _audioMixerGroup = mixerGroup ?? _audioMixerGroup;

    /// <summary>Hides the effects that are being played. They still take their time.</summary>
    public void HideAll()
    {
        foreach (var effect in Object.Children)
            effect.Active = false;
    }

    /// <param name="isBlow">Whether the effect may land anywhere on the unit. Others, such as shields, surround it.</param>
    /// <param name="middle">Where the effect is played, from here.</param>
    /// <returns>Completes when the effect has been played.</returns>
    public async Task CreateAbilityAnimation(
        string assetPath,
        string? sePath,
        Action? startDamageAnimation = null,
        bool isBlow = false,
        Vector2 middle = default
    )
    {
        if (await LoadPrefabAsset(assetPath, Gone) is not { } template || IsGone)
            return;
        var effect = template.Copy(Object, active: false);
        var (random, scatter) = (Stage.Current.Random, isBlow ? Scatter : 0);
        effect.Place.At(middle.X + (random.NextSingle() * 2 - 1) * scatter, middle.Y + (random.NextSingle() * 2 - 1) * scatter * .6f);
        var sound = new PlayAbilityEffectView();
        (effect.Find("anim") ?? effect).Add(sound);
        await sound.Initialize(_audioMixerGroup, sePath, startDamageAnimation);
        effect.Active = true;
        var seconds = effect.GetInChildren<Animator>()?.Current().Length ?? 0;
        await Wait.Delay((int)(seconds * THOUSAND_FRACTION), token: Gone);
        sound.BeforeDestroy();
        effect.Destroy();
    }
}
