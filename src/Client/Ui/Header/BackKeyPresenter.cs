/*
 * Polls the back key in each frame and, when nothing blocks it, gives the press to one receiver.
 * That is the last dialog in the display list if it has a DialogView, otherwise SharedSceneModel,
 * whose signal the header's title presenter handles like a click on its back button.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Passes the back key to the top dialog, or else to the screen. Each scene has one.</summary>
public sealed class BackKeyPresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sceneModel;

    [Inject]
    readonly ServerConfigModel _serverConfigModel;

    readonly AudioSource _audioSource = new();

    public BackKeyPresenter() => this.With(_audioSource);

    protected override void OnFrame()
    {
        if (Stage.Current.Input.BackPressed && IsFree())
            Press().Forget();
    }

    /// <summary>
    /// The last condition exempts the title screen, where the key works even before the tutorial is
    /// finished.
    /// </summary>
    bool IsFree() =>
        _sceneModel.CanUseSceneBackKey
        && !ScreenHolds.Current.BlocksBackKey
        && !_sceneManager.IsLoading
        && !SceneLoadingManager.IsLoading
        && _serverConfigModel.NowPlayingAppLoaders.Count == 0
        && GetActiveSceneCode() != SceneLoadingManager.LOADING_SCENE_NAME
        && (_tutorialManager.IsFinishTutorial || GetActiveSceneCode() == nameof(SceneCodes.Title));

    async Task Press()
    {
        var dialog = _dialogManager.IsShowAnyDialog() ? _dialogManager.AllDisplayDialogs[^1] : null;
        if (dialog?.GetInChildren<DialogView>(inactive: true) is not { } view)
        {
            _sceneModel.OnBackKey();
            PlaySound();
            return;
        }
        // A refusing dialog still uses up the press: no sound is played and the screen behind gets
        // nothing.
        if (view.RefusesBackKey)
            return;
        PlaySound();
        await view.OnBackKey(() => _dialogManager.Hide(dialog));
    }

    void PlaySound()
    {
        // Looked up at the first press, then kept for later ones.
        _audioSource.Clip ??= SystemSounds.Data.GetSeData(Data.Container.SystemSEData.Kind.CANCEL);
        _audioSource.Play();
    }
}
