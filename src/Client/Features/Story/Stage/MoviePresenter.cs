using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Plays the film of a line until either of them is over.</summary>
public sealed class MoviePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly MovieView _view = new();

    public MoviePresenter() => _view.Object.Add(this);

    protected override void OnCreated() =>
        _model.onStorySceneMasterChanged.WhereNotNull().Subscribe(row => _view.SetMovie(row.MovieAssetName).Forget()).AddTo(this);
}
