using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>Plays the music, one piece at a time, through all changes of screens.</summary>
public sealed class BGMPlayer
{
    const float FadeSeconds = 1;

    readonly AudioSource _source = new() { Loop = true, Group = AudioMixer.Main.Bgm };
    AddressableLoader.IDisposableAsset<AudioClip>? _audioAsset;
    Tween? _fade;

    public BGMPlayer() => Stage.Current.Scenes.Kept.Place(_source.Object);

    public float Pitch => _source.Pitch;
    public bool IsPlaying => _source.IsPlaying;

    /// <summary>The music asked for last; it may still be loading.</summary>
    public string CurrentBGMAssetName { get; private set; } = "";

    /// <param name="bgmAssetName">Empty for silence.</param>
    /// <param name="fadeWithSpecifiedEmptyBgm">Silence comes slowly.</param>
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
        // New music ends a fade that still runs, else the fade would silence it.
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
        // Missing music leaves the old playing; a slow load must not replace what was asked for later.
        if (asset is null || bgmAssetName != CurrentBGMAssetName)
        {
            asset?.Dispose();
            return;
        }
        // Somebody only looked in at a screen whose own music didn't come in time: the old goes on where it is.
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
