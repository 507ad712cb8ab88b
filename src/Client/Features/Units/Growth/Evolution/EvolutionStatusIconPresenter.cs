using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Tells whether a unit has reached the grade that a sign stands for.</summary>
public sealed class EvolutionStatusIconPresenter : BasePresenter
{
    readonly EvolutionStatusIconView _view;

    public EvolutionStatusIconPresenter(EvolutionStatusIconView view) => (_view = view).Object.Add(this);

    public void SetImageColor(bool isAwake) => _view.SetImageColor(isAwake);
}
