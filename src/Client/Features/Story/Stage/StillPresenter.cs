/*
 * The presenter sits on its view's object and hands it the illustration name of each new story
 * row.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Shows a line's illustration for as long as the line lasts.</summary>
public sealed class StillPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly StillView _view = new();

    public StillPresenter() => _view.Object.Add(this);

    protected override void OnCreated() =>
        _model
            .onStorySceneMasterChanged.Subscribe(row =>
            {
                // A null row changes nothing, whereas a row with an empty name hides the
                // illustration.
                if (row is not null)
                    _view.SetStill(row.StillAssetName).Forget();
            })
            .AddTo(this);
}
