/*
 * Attaches itself to a weapon sign's object and passes each kind on to that view.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The sign of a unit's weapon.</summary>
public sealed class UnitKindIconPresenter : BasePresenter
{
    readonly UnitKindIconView _view = new();

    public UnitKindIconPresenter() => _view.Object.Add(this);

    public void SetImage(UnitEnum.KIND kind) => _view.SetImage(kind);
}
