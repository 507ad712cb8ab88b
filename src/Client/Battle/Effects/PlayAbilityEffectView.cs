namespace Tarvo.View.Battle;

/// <summary>Sounds with an effect and tells when it hits; the effect's own animation calls it by these names.</summary>
public sealed class PlayAbilityEffectView : BaseView
{
    AudioSource? _audioSource;
    Action? _startDamageAnimation;
    bool _isPlayedDamage;

    public async Task Initialize(AudioMixerGroup audioMixerGroup, string? sePath, Action? startDamageAnimation)
    {
        (_isPlayedDamage, _startDamageAnimation) = (false, startDamageAnimation);
        if (string.IsNullOrEmpty(sePath))
            return;
        _audioSource = Object.Add(new AudioSource { Group = audioMixerGroup });
        _audioSource.Clip = await LoadAudioAsset(sePath);
    }

    protected override void OnFrame()
    {
        if (_audioSource is not null)
            _audioSource.Pitch = Time.Scale;
    }

    public void PlaySE() => _audioSource?.Play();

    public void PlayDamage()
    {
        _isPlayedDamage = true;
        _startDamageAnimation?.Invoke();
    }

    public void Transition() { }

    /// <summary>An effect that never told of its hit hits at its end.</summary>
    public void BeforeDestroy()
    {
        if (!_isPlayedDamage)
            PlayDamage();
    }
}
