using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Plays a line's film, until the film or the line is over.</summary>
public sealed class MoviePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly MovieView _view = new();

    public MoviePresenter() => _view.Object.Add(this);

    protected override void OnCreated() =>
        _model.onStorySceneMasterChanged.WhereNotNull().Subscribe(row => _view.SetMovie(row.MovieAssetName).Forget()).AddTo(this);
}
