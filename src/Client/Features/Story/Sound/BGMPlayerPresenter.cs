/*
 * Turns each row's BgmAssetName into one command for a single player: two reserved words end the
 * music, and any other name is loaded and played.
 */
using Tarvo.Model.Scenario;
using Tarvo.Shared;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Plays the story's music, and silences that of the screen before.</summary>
public sealed class BGMPlayerPresenter : BasePresenter
{
    const float FadeSeconds = 2;

    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly SoundPlayerView _view = new(AudioMixer.Main.Bgm);

    public BGMPlayerPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _bgmPlayer.Play("", fadeWithSpecifiedEmptyBgm: true);
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        switch (row?.BgmAssetName)
        {
            case null or "":
                break;
            // Stopping also discards a clip that is still loading, because the view compares its
            // stop count after the load.
            case "stop":
                _view.Stop();
                break;
            case "fadeout":
                _view.Fadeout(FadeSeconds);
                break;
            // Loops, so the music carries on through rows that name none.
            case var music:
                _view.Play(music, true);
                break;
        }
    }
}
