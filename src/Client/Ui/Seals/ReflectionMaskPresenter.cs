using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Makes light sweep over the seal below it.</summary>
public sealed class ReflectionMaskPresenter : BasePresenter
{
    readonly ReflectionMaskView _view = new();

    public ReflectionMaskPresenter() => _view.Object.Add(this);

    public void StartAnimation() => _view.StartAnimation();
}
