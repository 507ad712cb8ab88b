/*
 * Connects the model to the view while this object is enabled. The name of the figure is a
 * property with a current value, so a viewer enabled later still gets it; a motion sent meanwhile
 * is not repeated.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The small figure that screens control through <see cref="SDViewerModel"/>.</summary>
public sealed class SDViewerPresenter : BasePresenter
{
    [Inject]
    readonly SDViewerModel _model;

    readonly SDViewerView _view = new();

    public SDViewerPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _model
            .ChangeSDAssetNameObservable.Where(static name => name.Length > 0)
            .Subscribe(name => _view.SetSD(name).Forget())
            .WhileEnabled(this);
        _model.SetMotionNameObservable.Subscribe(name => _view.SetSDMotion(name, _model.PlayEndCallback)).WhileEnabled(this);
    }
}
