/*
 * Turns taps on the two arrows into page steps of the scene model, right for the next and left for
 * the previous, only while this component is enabled.
 */
using Tarvo.View.Download;

namespace Tarvo.Presenter.Download;

public sealed class ArrowButtonsPresenter : BasePresenter
{
    [Inject]
    readonly Model.Download.SceneModel _sceneModel;

    readonly ArrowButtonsView _view = new();

    public ArrowButtonsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _view.RightButtonObservable.Subscribe(_ => _sceneModel.IncrementPageCount()).WhileEnabled(this);
        _view.LeftButtonObservable.Subscribe(_ => _sceneModel.DecrementPageCount()).WhileEnabled(this);
    }
}
