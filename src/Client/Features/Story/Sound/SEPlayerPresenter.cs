/*
 * Plays the sound names of each new row on four players used in rotation, so that a new sound
 * leaves the three before it alone.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Plays a line's sound effects, on a few sources in turn.</summary>
public sealed class SEPlayerPresenter : BasePresenter
{
    const int Sources = 4;
    const string Loop = "loop:";

    [Inject]
    readonly SceneModel _model;

    readonly SoundPlayerView[] _view = [.. Enumerable.Range(0, Sources).Select(static _ => new SoundPlayerView(AudioMixer.Main.Se))];
    int _playIndex;

    public SEPlayerPresenter() => this.Put([.. _view.Select(static view => view.Object)]);

    protected override void OnCreated() => _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        foreach (var name in row?.SeAssetNames ?? [])
        {
            if (name.Length == 0)
                continue;
            // The prefix asks for looping and isn't part of the asset name: "loop:rain" plays
            // "rain" in a loop.
            _view[_playIndex].Play(name.Replace(Loop, "", StringComparison.Ordinal), name.StartsWith(Loop, StringComparison.Ordinal));
            // Runs 0, 1, 2, 3, 0 and carries on across rows, so a loop lasts until the fourth
            // sound after it takes over its player.
            _playIndex = (_playIndex + 1) % _view.Length;
        }
    }
}
