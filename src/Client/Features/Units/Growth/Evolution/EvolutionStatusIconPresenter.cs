using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows whether a unit has reached a grade.</summary>
public sealed class EvolutionStatusIconPresenter : BasePresenter
{
    readonly EvolutionStatusIconView _view;

    public EvolutionStatusIconPresenter(EvolutionStatusIconView view) => (_view = view).Object.Add(this);

    public void SetImageColor(bool isAwake) => _view.SetImageColor(isAwake);
}
