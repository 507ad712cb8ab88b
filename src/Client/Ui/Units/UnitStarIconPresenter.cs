using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A unit's stars in a line.</summary>
public sealed class UnitStarIconPresenter : BasePresenter
{
    readonly UnitStarIconView _view = new();

    public UnitStarIconPresenter() => _view.Object.Add(this);

    /// <param name="attainmentCount">0 for the first star.</param>
    public void SetImage(int attainmentCount) => _view.SetImage(attainmentCount);
}
