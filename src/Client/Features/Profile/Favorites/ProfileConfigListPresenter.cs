/*
 * Fills the scroll list with the candidates of the dialog model's tab and returns taps to that
 * model as the selection. InitializeModel has to run first; Initialize then follows for each tab.
 * Units pass through the unit list model, which applies filter and order, while titles and frames
 * come straight from the dialog model.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View.Shared;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>The candidates of a tab. Units have the same filter and order as on the home screen.</summary>
public sealed class ProfileConfigListPresenter : BasePresenter
{
    [Inject]
    readonly ProfileConfigDialogModel _dialogModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly ProfileConfigListView _view = new();
    /// <summary>
    /// True from InitializeModel until the presenter is disabled, so that EndScene is called only
    /// on models that were begun here.
    /// </summary>
    bool _isBegun;

    public ProfileConfigListPresenter() => _view.Object.Add(this);

    public FilterSortPresenter FilterSort { get; } = new();

    public void InitializeModel()
    {
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.Home);
        FilterSort.Initialize();
        _unitListModel.Initialize(SceneCodes.Home);
        _isBegun = true;
        _unitListModel.FilteredUnitsObservable.Subscribe(_ => SetItemData()).AddTo(this);
        FilterSort.ChangeFilterCommand.Subscribe(_ => _unitListModel.UpdateFilteredUnits(false)).AddTo(this);
        FilterSort.ChangeOrderCommand.Subscribe(_ => _unitListModel.UpdateSortUnits(_unitListModel.FilteredUnits, false)).AddTo(this);
    }

    /// <summary>Makes the cells for the model's tab.</summary>
    public void Initialize()
    {
        // The cells come before the items, since a cell made for titles can't show a unit.
        _view.ScrollViewInitialize(_dialogModel.DialogType, Listen);
        SetItemData();
        _view.StartAnimation();
    }

    void Listen(ProfileConfigListItemPresenter cell)
    {
        cell.OnClickIconObservable.Subscribe(OnClickIcon).AddTo(cell);
        // The prepended value marks a new cell at once; without it, the selection would show only
        // after the next choice. The subscription ends with the cell.
        _dialogModel.SelectCommand.Prepend(Unit.Default).Subscribe(_ => cell.OnSelectItem(_dialogModel.SelectItem)).AddTo(cell);
    }

    void OnClickIcon(object? item)
    {
        _dialogModel.SetSelectItem(item);
        // A unit is also noted in the unit list model; titles and frames have no place there.
        if (item is UnitDTO unit)
            _unitListModel.SelectedUnit = _unitListModel.FirstSelectUnit = unit;
    }

    /// <summary>
    /// Runs for a new tab and whenever the filtered units change, so it asks the model which tab is
    /// open.
    /// </summary>
    void SetItemData()
    {
        IReadOnlyList<object> items = _dialogModel.DialogType switch
        {
            Tab.Title => _dialogModel.GetTitles(),
            Tab.IconFrame => _dialogModel.GetIconFrames(),
            _ => _dialogModel.GetFilteredUnitsWithVariation(_unitListModel.FilteredUnits),
        };
        _view.UpdateItemData(items);
    }

    protected override void OnDisabled()
    {
        if (!_isBegun)
            return;
        _isBegun = false;
        _unitListModel.EndScene();
        _filterSortModel.EndScene();
    }
}
