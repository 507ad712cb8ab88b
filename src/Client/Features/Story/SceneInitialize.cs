using Tarvo.Model.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Starts the story as soon as the player can see it.</summary>
public sealed class SceneInitialize : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    protected override void OnCreated() => Begin().Forget();

    async Task Begin()
    {
        await Wait.While(static () => Mirel.MVRP.SceneLoadingManager.IsLoading, Gone);
        await _sceneModel.Initialize(!_tutorialManager.IsFinishTutorial, Gone);
    }
}
