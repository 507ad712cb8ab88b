/*
 * Draws one unit of the selection list and shows whether it can be chosen. UpdateItem fills the
 * icon and disables its button for a unit in JourneyModel's UsedUnits, and OnUpdateSelectAnimation
 * colours it from the units being edited. Both ask IsUsed, so text, button and colour agree.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A unit in the list for a journey.</summary>
public sealed class SelectUnitIconForJourneyPresenter : UnitIconPresenter
{
    const string _journeyAttentionText = "外出中";

    [Inject]
    readonly UnitListModel _listModel;

    [Inject]
    readonly JourneyModel _journeyModel;

    readonly SelectUnitIconView _selectIconView;
    readonly UnitCategoryIconPresenter _categoryIcon = new();

    public SelectUnitIconForJourneyPresenter()
        : this(new SelectUnitIconView()) { }

    /// <summary>
    /// Takes the view as a parameter so that the base class and this class hold the same object.
    /// </summary>
    SelectUnitIconForJourneyPresenter(SelectUnitIconView view)
        : base(view)
    {
        // A journey's conditions ask for a unit's category, not for its row.
        view.PositionIcon.Hidden();
        _selectIconView = view.Put(_categoryIcon.Spot(4, 68, 28, 28));
    }

    protected override void OnCreated()
    {
        Initialize();
        _selectIconView.SetAttentionText(_journeyAttentionText);
    }

    protected override void UpdateItem(UnitDTO? unit, int index)
    {
        base.UpdateItem(unit, index);
        if (unit is null)
            return;
        _categoryIcon.SetImage(unit.UnitMaster.Category);
        _selectIconView.KindIcon.SetImage(unit.UnitMaster.Kind);
        _selectIconView.UpdateValueText(_listModel.CurrentSortKind, unit);
        _selectIconView.UpdateAttentionTextActive(IsUsed(unit));
        SetButtonDisable(IsUsed(unit));
    }

    protected override void OnUpdateSelectAnimation(UnitDTO? unit)
    {
        // A unit that is away is coloured like a chosen one, even when it is not in
        // EditJourneyUnits.
        if (unit is not null)
            _selectIconView.UpdateUnitIconColor(_journeyModel.EditJourneyUnits.Contains(unit.Id) || IsUsed(unit));
    }

    /// <summary>
    /// Compares ids, so two different objects for the same unit still match.
    /// </summary>
    bool IsUsed(UnitDTO unit) => _journeyModel.UsedUnits.Any(used => used.Id == unit.Id);
}
