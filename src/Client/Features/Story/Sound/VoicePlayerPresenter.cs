/*
 * Sends each row's voice to one player, unlooped, and stops that player when there is no row or
 * the row has no voice.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Plays a line's voice. The next line cuts it off.</summary>
public sealed class VoicePlayerPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly SoundPlayerView _view = new(AudioMixer.Main.Se);

    public VoicePlayerPresenter() => _view.Object.Add(this);

    protected override void OnCreated() =>
        _model
            .onStorySceneMasterChanged.Subscribe(row =>
            {
                // Stopping matters even before anything is heard: it discards a voice that is
                // still loading.
                if (row is null or { VoiceAssetName: "" })
                    _view.Stop();
                else
                    _view.Play(row.VoiceAssetName, false);
            })
            .AddTo(this);
}
