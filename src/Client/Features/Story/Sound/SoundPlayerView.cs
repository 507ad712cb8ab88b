namespace Tarvo.View.Scenario;

/// <summary>Plays one of the story's sounds.</summary>
public sealed class SoundPlayerView : BaseView
{
    readonly AudioSource _audioSource;
    Tween? _fadeTween;

    /// <summary>Counts the stops, so that a clip that was stopped while it was loading isn't played.</summary>
    int _stops;

    public SoundPlayerView(AudioMixerGroup group) => this.With(_audioSource = new AudioSource { Group = group });

    public void Play(string assetName, bool isLoop) => PlayAsync(assetName, isLoop).Forget();

    async Task PlayAsync(string assetName, bool isLoop)
    {
        var stops = _stops;
        if (await LoadAudioAsset(assetName) is not { } clip || IsGone || stops != _stops)
            return;
        ClearTween();
        (_audioSource.Volume, _audioSource.Clip, _audioSource.Loop) = (1, clip, isLoop);
        _audioSource.Play();
    }

    public void Stop()
    {
        _stops++;
        ClearTween();
        _audioSource.Volume = 1;
        _audioSource.Stop();
    }

    /// <summary>Fades the volume out. The clip keeps playing silently.</summary>
    public void Fadeout(float time)
    {
        ClearTween();
        _fadeTween = Tweens.To(() => _audioSource.Volume, v => _audioSource.Volume = v, 0, time).With(this);
    }

    void ClearTween()
    {
        _fadeTween?.Kill();
        _fadeTween = null;
    }
}
