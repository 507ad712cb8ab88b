/*
 * Passes the model's open choice to the view and the picked option back to the model, which
 * decides whether the choice closes.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Lets the player choose how the story goes on.</summary>
public sealed class SelectionPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly SelectionView _view = new();

    public SelectionPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        // The model fills Options before it sends the row, so the list is already current here.
        _model.onSelectionStorySceneMasterChanged.Subscribe(_ => _view.ShowSelection(_model.Options)).AddTo(this);
        _model.onSelectionDecided.Subscribe(_ => _view.HideSelection()).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_view.OnChangeUIOnState).AddTo(this);
        _view.onSelectionChange.Subscribe(picked => _model.DecideSelection(picked.Index, picked.BranchNumber)).AddTo(this);
    }
}
