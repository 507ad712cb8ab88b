namespace Tarvo.View.Battle;

/// <summary>Plays an effect's sound and reports when it hits. The effect's animation calls the methods by name.</summary>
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

    /// <summary>Reports the hit of an effect whose animation hasn't done so.</summary>
    public void BeforeDestroy()
    {
        if (!_isPlayedDamage)
            PlayDamage();
    }
}
