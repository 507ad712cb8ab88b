using Mirel.MVRP;
using Tarvo.Model.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Leads on after a story: to the next one of its series, or to the screen that follows.</summary>
public sealed class EndScenarioPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    protected override void OnCreated() => _model.onEndScenario.Subscribe(_ => OnEndScenario().Forget()).AddTo(this);

    async Task OnEndScenario()
    {
        if (_tutorialManager.IsRunning)
        {
            _tutorialManager.Advance();
            return;
        }
        var scene = _model.NextSceneCode;
        if (_model.SerialStoryCodes is [var next, ..] codes && await TryLoad(next, [.. codes.Skip(1)]))
            scene = SceneCodes.Scenario;
        var assets = _model.NextSceneAssetPaths;
        await _sceneManager.LoadScene(scene, addHistory: false, assetPaths: assets, drawTips: assets.Count > 0);
    }

    /// <summary>False if the story can't be loaded. The series then ends early, so that the player isn't left with a dark screen.</summary>
    async Task<bool> TryLoad(string storyCode, string[] serialStoryCodes)
    {
        try
        {
            await _model.LoadStory(storyCode, serialStoryCodes);
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
