/*
 * Connects the unit list model to a recycling ListView. Enabling runs Initialize, which waits for
 * the model, subscribes to it and to the filter and sort controls, builds the cells and shows the
 * units. A change of filter or order goes to the model, and filtered lists come back through
 * FilteredUnitsObservable. A tapped icon writes the selection to the model, where PrevSelectedUnit
 * lets the next update tell whether the selection has changed since.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>A list of the player's units to choose from. It is set up whenever it is enabled.</summary>
public class ListPresenter : BasePresenter
{
    [Inject]
    protected readonly UnitListModel _unitListModel;

    [Inject]
    protected readonly BadgesSaveModel _badgesSaveModel;

    protected readonly ListView _view;
    readonly FilterSortPresenter _filterSortPresenter;
    readonly CompositeDisposable _disposable = [];
    CancellationTokenSource? _cancellationTokenSource;

    public ListPresenter(ListView view, FilterSortPresenter filterSortPresenter)
    {
        (_view, _filterSortPresenter) = (view, filterSortPresenter);
        view.Object.Add(this);
    }

    protected override void OnEnabled() => Initialize().Forget();

    protected override void OnDisabled()
    {
        // Clear ends the subscriptions but keeps the container usable for the next enabling; after
        // Dispose, a subscription added to it would end at once.
        _disposable.Clear();
        _cancellationTokenSource?.Cancel();
    }

    protected override void OnDestroyed() => OnDisabled();

    protected virtual async Task Initialize()
    {
        // The token ties the wait to this enabling, as OnDisabled cancels its source. Nothing
        // below may run earlier, because it reads the model's units.
        await Wait.Until(() => _unitListModel.IsInitialized, Tasks.Renew(ref _cancellationTokenSource, Gone).Token);
        _disposable.Clear();
        _disposable.Add(_unitListModel.FilteredUnitsObservable.Subscribe(e => OnUpdateFilteredUnits(e.Units, e.KeepScrollPos)));
        _disposable.Add(_filterSortPresenter.ChangeFilterCommand.Subscribe(_ => _unitListModel.UpdateFilteredUnits(false)));
        _disposable.Add(
            _filterSortPresenter.ChangeOrderCommand.Subscribe(_ => _unitListModel.UpdateSortUnits(_unitListModel.FilteredUnits, false))
        );
        _filterSortPresenter.Initialize();
        CreateCells();
        var index = IndexOf(_unitListModel.FilteredUnits, _unitListModel.FirstSelectUnit);
        _view.UpdateItemData(_unitListModel.FilteredUnits, index, updateScroll: true);
        _unitListModel.PrevSelectedUnit = _unitListModel.SelectedUnit;
    }

    void CreateCells()
    {
        _view.ScrollViewInitialize();
        // Measuring creates a row, which the first CreateScrollItem below then hands out, so no
        // extra row is left over.
        var count = _view.GetScrollItemCount();
        for (var i = 0; i < count; i++)
        {
            var cell = _view.CreateScrollItem();
            var icon = cell.GetInChildren<UnitIconPresenter>(inactive: true)!;
            icon.SetInfiniteScroll(_view.GetInfiniteScroll());
            _disposable.Add(icon.ClickIconObservableWithDisableFlag.Subscribe(OnClickIcon));
            icon.SetChangeUnitObservable(_unitListModel.SelectedUnitObservable);
            _view.AddScrollItem(cell, i);
            if (cell.GetInChildren<ListItemAnimationPresenter>(inactive: true) is not { } animation)
                continue;
            animation.ListAnimationIndex = i;
            animation.StartAnimation();
        }
    }

    void OnUpdateFilteredUnits(IReadOnlyList<UnitDTO> units, bool keepScrollPos)
    {
        // UpdateItemData moves the list to the index, so the position has to be saved before that
        // call and restored after it.
        if (keepScrollPos)
            _view.SaveScrollPos();
        var index = 0;
        // With an unchanged selection the index stays 0, the start of the list, wherever the
        // selected unit is.
        if (_unitListModel.SelectedUnit != _unitListModel.PrevSelectedUnit)
        {
            index = IndexOf(units, _unitListModel.FirstSelectUnit);
            _unitListModel.PrevSelectedUnit = _unitListModel.SelectedUnit;
        }
        _view.UpdateItemData(units, index, updateScroll: !keepScrollPos);
        if (keepScrollPos)
            _view.MoveLastScrollPos();
    }

    /// <summary>
    /// Gives -1 for null and for a unit that the filter has left out, which ListView.MoveAt turns
    /// into 0. Units match by Id here, but by master code in OnClickIcon.
    /// </summary>
    static int IndexOf(IReadOnlyList<UnitDTO> units, UnitDTO? wanted) =>
        wanted is null ? -1 : units.ToList().FindIndex(unit => unit.Id == wanted.Id);

    /// <summary>A unit that the player has looked at no longer counts as new.</summary>
    protected void MarkAsSeen(UnitDTO unit) => _badgesSaveModel.AddUnitCode(unit.UnitMaster.Code);

    protected virtual void OnClickIcon((UnitDTO? Unit, bool IsDisabled) iconClickData)
    {
        if (iconClickData.Unit is not { } unit)
            return;
        // Comes before the check of the selection, so that tapping the unit already selected marks
        // it as seen too.
        MarkAsSeen(unit);
        if (_unitListModel.SelectedUnit?.UnitMaster.Code == unit.UnitMaster.Code)
            return;
        if (GetActiveSceneCode() == nameof(SceneCodes.UnitList))
            _unitListModel.FirstSelectUnit = unit;
        _unitListModel.SelectedUnit = unit;
        // With both equal, the next OnUpdateFilteredUnits passes index 0 instead of looking up
        // FirstSelectUnit.
        _unitListModel.PrevSelectedUnit = unit;
    }
}
