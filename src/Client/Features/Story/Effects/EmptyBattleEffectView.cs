namespace Tarvo.View.Scenario;

/// <summary>Receives the animation events of an ability's effect in a story.</summary>
public sealed class EmptyBattleEffectView : BaseView
{
    readonly Signal _nextScene = new();
    AudioSource? _audioSource;
    IReadOnlyList<string> _seAssetNames = [];
    int _seIndex;

    /// <summary>Sent when the story may go on.</summary>
    public Observable<Unit> NextSceneCommand => _nextScene;

    public void InitializeAudioSetting(AudioSource audioSource, IReadOnlyList<string> seAssetNames) =>
        (_audioSource, _seAssetNames) = (audioSource, seAssetNames);

    /// <summary>Called by the effect's clip. Each call plays the next sound.</summary>
    public void PlaySE() => PlayNext().Forget();

    async Task PlayNext()
    {
        if (_audioSource is not { } source || _seIndex >= _seAssetNames.Count)
            return;
        if (await LoadAudioAsset(_seAssetNames[_seIndex]) is not { } clip || IsGone)
            return;
        (source.Volume, source.Clip) = (1, clip);
        source.Play();
        _seIndex++;
    }

    /// <summary>Called by the effect's clip.</summary>
    public void Transition() => _nextScene.Send();
}
