namespace Tarvo.View.Battle;

/// <summary>Plays effects, and removes each one at its end.</summary>
public sealed class AbilityAnimationView : BaseView
{
    const float THOUSAND_FRACTION = 1000;

    AudioMixerGroup _audioMixerGroup = AudioMixer.Main.Se;

    /// <summary>How far effects spread, so that they land all over a large unit and not in one spot.</summary>
    public float Scatter { get; set; }

    public void Initialize(AudioMixerGroup? mixerGroup) => _audioMixerGroup = mixerGroup ?? _audioMixerGroup;

    /// <returns>Completes when the effect has been played.</returns>
    public async Task CreateAbilityAnimation(string assetPath, string? sePath, Action? startDamageAnimation = null)
    {
        if (await LoadPrefabAsset(assetPath, Gone) is not { } template || IsGone)
            return;
        var effect = template.Copy(Object, active: false);
        var random = Stage.Current.Random;
        effect.Place.At((random.NextSingle() * 2 - 1) * Scatter, (random.NextSingle() * 2 - 1) * Scatter * .6f);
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
