using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>The word for the sound of a seal that lands.</summary>
public sealed class OnomatopoeiaEffectPresenter : BasePresenter
{
    readonly OnomatopoeiaEffectView _view = new();

    public OnomatopoeiaEffectPresenter() => _view.Object.Add(this);

    public void Initialize(float rotationZ, SEAL_MISALIGNED misaligned, bool isHead) => _view.Initialize(rotationZ, misaligned, isHead);
}
