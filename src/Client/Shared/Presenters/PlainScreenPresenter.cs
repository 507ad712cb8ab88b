using Mirel.MVRP;
using R3;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Stands in for every screen that has nothing of its own yet.</summary>
public sealed class PlainScreenPresenter : BasePresenter
{
    readonly PlainScreenView _view = new();

    public PlainScreenPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        var code = _sceneManager.CurrentSceneCode;
        _view.Initialize(GetCurrentSceneTitle(), canGoBack: code is not (SceneCodes.Title or SceneCodes.Home));
        _view.BackObservable.Subscribe(_ => LoadPrevScene());
        _view.HomeObservable.Subscribe(_ => LoadScene(SceneCodes.Home));
    }
}
