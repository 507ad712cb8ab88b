/*
 * Passes the caption from SceneTransitionPresenter on to its view, which it attaches to its own
 * object.
 */
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>The caption on an event's curtain.</summary>
public sealed class ProgressTelopPresenter : Component
{
    readonly ProgressTelopView _view = new();

    public ProgressTelopPresenter() => _view.Object.Add(this);

    public void Initialize(string telop) => _view.SetTelop(telop);
}
