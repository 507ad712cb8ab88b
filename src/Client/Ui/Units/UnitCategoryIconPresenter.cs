/*
 * Attaches itself to a category icon's object and passes each category on to that view.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

public sealed class UnitCategoryIconPresenter : BasePresenter
{
    readonly UnitCategoryIconView _view = new();

    public UnitCategoryIconPresenter() => _view.Object.Add(this);

    public void SetImage(UnitEnum.CATEGORY category) => _view.SetImage(category);
}
