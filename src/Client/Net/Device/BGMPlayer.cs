using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>Plays the music, one track at a time, across changes of screens.</summary>
public sealed class BGMPlayer
{
    const float FadeSeconds = 1;

    readonly AudioSource _source = new() { Loop = true, Group = AudioMixer.Main.Bgm };
    AddressableLoader.IDisposableAsset<AudioClip>? _audioAsset;
    Tween? _fade;

    public BGMPlayer() => Stage.Current.Scenes.Kept.Place(_source.Object);

    public float Pitch => _source.Pitch;
    public bool IsPlaying => _source.IsPlaying;

    /// <summary>The track requested last, which may still be loading.</summary>
    public string CurrentBGMAssetName { get; private set; } = "";

    /// <param name="bgmAssetName">Empty for silence.</param>
    /// <param name="fadeWithSpecifiedEmptyBgm">Whether to fade out if the name is empty.</param>
    public void Play(string bgmAssetName, float pitch = 1, bool fadeWithSpecifiedEmptyBgm = false)
    {
        SetPitch(pitch);
        if (bgmAssetName == CurrentBGMAssetName && IsPlaying)
            return;
        CurrentBGMAssetName = bgmAssetName;
        PlayAsync(bgmAssetName, fadeWithSpecifiedEmptyBgm).Forget();
    }

    public void SetPitch(float value) => _source.Pitch = value;

    public void StopBGM(bool fade = false)
    {
        // End a running fade, which would otherwise silence the new music.
        _fade?.Kill();
        if (fade)
            _fade = Tweens.To(() => _source.Volume, v => _source.Volume = v, 0, FadeSeconds).Unscaled().OnComplete(StopAndRelease);
        else
            StopAndRelease();
    }

    public void StopAndReleasePublic() => StopBGM();

    async Task PlayAsync(string bgmAssetName, bool fade)
    {
        if (bgmAssetName.Length == 0)
        {
            StopBGM(fade);
            return;
        }
        var asset = await AddressableLoader.Load<AudioClip>(bgmAssetName + ".wav", _source.Gone);
        // If the new track is missing, the old one keeps playing. A slow load mustn't replace a later request.
        if (asset is null || bgmAssetName != CurrentBGMAssetName)
        {
            asset?.Dispose();
            return;
        }
        // The player only glanced at a screen whose music didn't load in time: let the old track play on.
        if (IsPlaying && _source.Clip == asset.Value && _fade is not { IsOver: false })
        {
            asset.Dispose();
            return;
        }
        StopBGM();
        _audioAsset = asset;
        _source.Clip = asset.Value;
        _source.Play();
    }

    void StopAndRelease()
    {
        _source.Stop();
        _source.Clip = null;
        _audioAsset?.Dispose();
        _audioAsset = null;
        _source.Volume = 1;
    }
}
