using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets light sweep over the seal that it lies on.</summary>
public sealed class ReflectionMaskPresenter : BasePresenter
{
    readonly ReflectionMaskView _view = new();

    public ReflectionMaskPresenter() => _view.Object.Add(this);

    public void StartAnimation() => _view.StartAnimation();
}
