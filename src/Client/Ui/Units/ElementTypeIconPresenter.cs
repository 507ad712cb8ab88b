using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>An element's sign, for a unit or an enemy.</summary>
public sealed class ElementTypeIconPresenter : BasePresenter
{
    readonly ElementTypeIconView _view = new();

    public ElementTypeIconPresenter() => _view.Object.Add(this);

    public void SetImage(UnitEnum.ELEMENT element) => _view.SetImage(element);

    public void SetActive(bool isActive) => _view.SetActive(isActive);
}
