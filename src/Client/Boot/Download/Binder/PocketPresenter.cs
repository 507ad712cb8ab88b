/*
 * Hands calls, taps and the seal through to its view and keeps no state of its own, so that the
 * binder can handle pockets without their views.
 */
using Tarvo.View.Download;

namespace Tarvo.Presenter.Download;

public sealed class PocketPresenter : BasePresenter
{
    readonly PocketView _view = new();

    public PocketPresenter() => _view.Object.Add(this);

    public Observable<Unit> CoverButtonObservable => _view.CoverButtonObservable;
    public SceneObject? SealObj => _view.SealObj;

    public void Initialize(SceneObject seal) => _view.Initialize(seal);

    public void SetActiveCoverButton(bool isOn) => _view.SetActiveCoverButton(isOn);

    public void ChangeSide() => _view.ChangeSide();
}
