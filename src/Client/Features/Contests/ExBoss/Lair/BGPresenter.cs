/*
 * Loads the background of the last selected stage each time it is enabled, then ends the loading
 * state for which UIPresenter waits before it builds the map.
 */
using Tarvo.View.EXBossQuest;

namespace Tarvo.Presenter.EXBossQuest;

/// <summary>Loads the stage's background, for which the rest of the screen waits.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    readonly BGView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnEnabled() => Load().Forget();

    async Task Load()
    {
        try
        {
            if (_sceneModel.LastSelectQuestStageMaster is { } stage)
                await _view.SetBG(stage.BackGroundAssetName);
        }
        finally
        {
            // Runs without a stage or after a failed load too; otherwise UIPresenter would go on
            // waiting.
            _sceneModel.SetIsLoading(false);
        }
    }
}
