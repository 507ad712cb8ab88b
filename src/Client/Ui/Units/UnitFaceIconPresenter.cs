/*
 * Builds a battle face that can be tapped, with the element, position, kind and star icons laid
 * over it, and fills it through Initialize. A tap sends the unit that Initialize stored last, so
 * subscribing before the first fill works too.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One of the player's units in a battle: its face with its level, icons and stars.</summary>
public sealed class UnitFaceIconPresenter : BasePresenter
{
    readonly UnitFaceIconView _view = new();
    readonly ElementTypeIconPresenter _elementIcon = new();
    readonly UnitPositionIconPresenter _positionIcon = new();
    readonly UnitKindIconPresenter _kindIcon = new();
    readonly UnitStarIconPresenter _starIcon = new();
    UnitDTO? _unit;

    public UnitFaceIconPresenter()
    {
        const float size = UnitFaceIconView.Size;
        _view
            .Put(
                _elementIcon.Spot(-4, -4, 38, 38),
                _positionIcon.Spot(size - 32, -4, 36, 36),
                _kindIcon.Spot(size - 30, 32, 32, 32),
                _starIcon.Spot(0, size - 22, size, size / 5)
            )
            .With(this);
    }

    public Observable<UnitDTO?> OnClickAsObservable => _view.OnClickAsObservable.Select(_ => _unit);

    /// <param name="isAlive">False if the unit has fallen in this battle.</param>
    public void Initialize(bool isAlive, UnitDTO? unit)
    {
        _unit = unit;
        // The earlier picture stays as it was, but a tap now sends null.
        if (unit is null)
            return;
        var master = unit.UnitMaster;
        _view.SetLevel(unit.Level);
        _view.SetFrameIcon(unit.IsFrameChangeBondLevel);
        // Not awaited: the level and the signs are set without waiting for the face.
        _view.SetFaceIcon(master.IconName, isAlive).Forget();
        _positionIcon.SetImage(master.PositionType);
        _kindIcon.SetImage(master.Kind);
        _elementIcon.SetImage(master.ElementType);
        // 0 stands for the first star, so 5 attainments are passed as 4.
        _starIcon.SetImage(unit.AttainmentCount - 1);
    }
}
