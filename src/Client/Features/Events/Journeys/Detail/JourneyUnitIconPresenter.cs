/*
 * Runs one slot of the party. While its index is the selected one, a unit chosen in the list is
 * passed to the model, announced to the other slots and shown here; a slot that held that unit
 * takes this slot's old one in exchange. CurrentUnit is what the slot shows, and the animation
 * follows from it and the selection.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A slot of a journey's party, highlighted while it is selected.</summary>
public sealed class JourneyUnitIconPresenter : BasePresenter
{
    [Inject]
    readonly JourneyDetailDialogModel _journeyDetailDialogModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    readonly JourneyUnitIconView _view = new();
    readonly AnimatorPresenter _animatorPresenter;
    readonly int _index;
    string _currentAnimationName = "";

    public JourneyUnitIconPresenter(int index)
    {
        _index = index;
        _view.Named($"Slot{index}").Object.Add(this);
        _animatorPresenter = new(_view.Animator);
    }

    public UnitDTO? CurrentUnit { get; private set; }
    public Observable<int> OnClickObservable => _view.OnClickObservable.Select(_ => _index);

    bool IsSelected => _journeyDetailDialogModel.SelectedPositionIndex == _index;

    public void Initialize(UnitDTO? currentUnit)
    {
        UpdateUnit(currentUnit);
        // The first value is skipped: only selections after it may change the party.
        _unitListModel.SelectedUnitObservable.Skip(1).Subscribe(OnSelectedUnit).AddTo(this);
        _journeyDetailDialogModel.ExchangeUnitObservable.Subscribe(OnExchangeUnit).AddTo(this);
        _journeyDetailDialogModel.SelectedPositionIndexObservable.Subscribe(_ => ShowState()).AddTo(this);
    }

    public void UpdateUnit(UnitDTO? unit)
    {
        _view.SetData(CurrentUnit = unit);
        ShowState();
    }

    /// <summary>Puts the unit that was selected in the list into the selected slot.</summary>
    void OnSelectedUnit(UnitDTO? unit)
    {
        // Two nulls also count as the same unit, so clearing an empty slot does nothing.
        if (!IsSelected || unit?.Id == CurrentUnit?.Id)
            return;
        _journeyDetailDialogModel.SetSelectedUnit(unit);
        // Announced while CurrentUnit is still the old unit. Say this slot holds A and another
        // holds B: choosing B sends A and B, the other slot takes A, and this one then shows B.
        // Updated earlier, this slot would match B itself and take A back.
        _journeyDetailDialogModel.OnNextExchangeUnitEvent(CurrentUnit, unit);
        UpdateUnit(unit);
    }

    void OnExchangeUnit(ExchangeUnit pair)
    {
        // Removing a unit sends a null target, which matches no slot.
        if (pair.TargetUnit is { } taken && taken.Id == CurrentUnit?.Id)
            UpdateUnit(pair.SourceUnit);
    }

    void ShowState()
    {
        var state =
            !IsSelected ? JourneyUnitIconView.NOT_SELECT_ANIMATION_NAME
            : CurrentUnit is null ? JourneyUnitIconView.EMPTY_SELECTED_ANIMATION_NAME
            : JourneyUnitIconView.SELECTED_ANIMATION_NAME;
        // Repeated calls with the same state leave a running pulse alone.
        if (state != _currentAnimationName)
            _animatorPresenter.PlayAnimation(_currentAnimationName = state);
    }
}
