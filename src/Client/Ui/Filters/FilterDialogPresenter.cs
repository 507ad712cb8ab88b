/*
 * Runs the dialog that edits a list's filters and sort order. Initialize begins the changes in
 * FilterSortModel, connects the buttons and then builds the items of both tabs for the setting's
 * category. A chosen sort order goes into the model at once; OK saves the changes, while
 * cancelling or closing resets them. The IsProfile flag of the data selects the setting to work
 * on. In the album, the ThreeDeadLock order is restricted in both tabs.
 */
using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Changes a list's filter and sort order. Nothing applies until the player confirms it.</summary>
public sealed class FilterDialogPresenter : BaseDialogPresenter<FilterDialogView, FilterDialogData>
{
    const string NotTargetForThreeDeadlock = "三すくみは「通常」と「全て」で選べます";

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly FilterMasterModel _filterMasterModel;

    /// <summary>
    /// Kept by kind so that choosing one order can switch the others off.
    /// </summary>
    readonly Dictionary<FilterSortEnum.SORT_KIND, FilterItemPresenter> _sortItemPresenters = [];
    readonly Dictionary<FilterSortEnum.FILTER_KIND, FilterListContentPresenter> _filterItemPresenters = [];

    /// <summary>
    /// Looked up at each use, so it is the model's present setting even after a reset. The model
    /// must have one for this flag, as null isn't handled.
    /// </summary>
    FilterSortSetting Setting => _filterSortModel.GetFilterSortSetting(_data.IsProfile)!;

    protected override void Initialize(FilterDialogData data)
    {
        // Comes before anything reads or edits the setting, because the later save or reset ends
        // the changes begun here.
        _filterSortModel.BeginChanges(_data.IsProfile);
        _view.Initialize(_data.IsFilter);
        // Toggles also report being switched off. Only the one switched on counts here, so the tab
        // that is left doesn't trigger a change of its own.
        _view.FilterToggleObservable.Where(static isOn => isOn).Subscribe(_ => OnFilterTab());
        _view.SortToggleObservable.Where(static isOn => isOn).Subscribe(_ => _view.ChangeTab(false, false));
        _view.OKButtonObservable.Subscribe(_ => OnClickOK());
        _view.CancelButtonObservable.Merge(_view.CloseButtonObservable).Subscribe(_ => OnClickCancel());
        _view.ResetButtonObservable.Subscribe(_ => OnClickResetButton());
        SetFilterItems();
        SetSortItems();
    }

    void SetFilterItems()
    {
        var category = Setting.Category;
        // Each master row becomes a group, and the group Other comes last. Two rows make three
        // groups, and a category without rows still has one.
        var rows = _filterMasterModel.GetMasterByCategory(category) ?? [];
        (FilterSortEnum.FILTER_KIND Kind, IReadOnlyList<string> Values)[] groups =
        [
            .. rows.Select(static row => (row.Kind, row.Values)),
            (FilterSortEnum.FILTER_KIND.Other, OtherFilterItems.Of((int)category)),
        ];
        foreach (var (index, thing) in _view.CreateFilterContents(groups.Length).Index())
        {
            var (kind, values) = groups[index];
            var group = new FilterListContentPresenter(thing.Get<FilterListContentView>()!, _filterSortModel);
            group.Initialize(kind, values, _filterSortModel.GetFilterElements(kind, _data.IsProfile), _data.IsProfile);
            // A second group of the same kind would take the first one's place here, and a reset
            // would then miss the first.
            _filterItemPresenters[kind] = group;
        }
    }

    void SetSortItems()
    {
        // A category without sort orders of its own gives an empty list, and so no items.
        var kinds = SortKindsOf(Setting.Category);
        foreach (var (index, thing) in _view.CreateSortContents(kinds.Count).Index())
        {
            var (kind, item) = (kinds[index], new FilterItemPresenter(thing.Get<FilterItemView>()!));
            item.Initialize(kind, Setting.SortKind);
            item.ToggleObservable.Where(static isOn => isOn).Subscribe(_ => OnChangeSortToggleValue(kind));
            _sortItemPresenters[kind] = item;
        }
    }

    static IReadOnlyList<FilterSortEnum.SORT_KIND> SortKindsOf(FilterSortEnum.FILTER_TARGET_CATEGORY category)
    {
        return category switch
        {
            FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList or FilterSortEnum.FILTER_TARGET_CATEGORY.JourneyUnitList =>
                Of<FilterSortEnum.UNIT_LIST_SORT_KIND>(),
            FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce => Of<FilterSortEnum.SEAL_LIST_SORT_KIND>(),
            FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook => Of<FilterSortEnum.SEAL_PICTORIAL_BOOK_SORT_KIND>(),
            _ => [],
        };

        // Converts by number, not by name, so each category's enum must use the numbers of
        // SORT_KIND. Unboxing to int works only for enums based on int; another base type throws.
        // GetValues sorts by value, so the numbers also decide the order of the items.
        static IReadOnlyList<FilterSortEnum.SORT_KIND> Of<T>()
            where T : struct, Enum => [.. Enum.GetValues<T>().Select(static kind => (FilterSortEnum.SORT_KIND)(int)(object)kind)];
    }

    void OnChangeSortToggleValue(FilterSortEnum.SORT_KIND kind)
    {
        // In an album whose category doesn't support this order, the choice is undone before
        // anything else changes. The old order stays in the model, and a toast explains why.
        if (kind == FilterSortEnum.SORT_KIND.ThreeDeadLock && _data is { IsPictorialBook: true, IsThreeDeadlockSortTargetCategory: false })
        {
            _sortItemPresenters[kind].ToggleOff();
            StaticToastManager.ShowToast(
                StaticToastManager.ToastType.SingleTextInformation,
                [new ToastModel { Description = NotTargetForThreeDeadlock, DisplayTime = 1 }]
            );
            return;
        }
        // All items learn the new kind, but only the others are switched off. Their "off" events
        // don't lead back here, since the subscription lets only "on" through.
        foreach (var (other, item) in _sortItemPresenters)
        {
            if (other != kind)
                item.ToggleOff();
            item.UpdateSelectedSortKind(kind);
        }
        _filterSortModel.SetSortKindWithProfileFlag(kind, _data.IsProfile);
    }

    /// <summary>One sort order of the album shows all seals, so there is nothing to filter.</summary>
    void OnFilterTab()
    {
        // The counterpart of the check in OnChangeSortToggleValue: there the category doesn't
        // support the order, here it does and the order is in use.
        var isBlocked =
            _data is { IsPictorialBook: true, IsThreeDeadlockSortTargetCategory: true }
            && Setting.SortKind == FilterSortEnum.SORT_KIND.ThreeDeadLock;
        if (isBlocked)
            _data.ShowThreeDeadlockToast?.Invoke();
        // When blocked, the sort tab is shown although the filter tab was pressed.
        _view.ChangeTab(isFilter: !isBlocked, forceChangeActive: isBlocked);
    }

    void OnClickResetButton()
    {
        var isPartyEdit = _filterSortModel.IsPartyEdit;
        foreach (var group in _filterItemPresenters.Values)
            group.ClearFilter(isPartyEdit);
        // While a party is edited, a reset keeps the position filter. It must be read before the
        // model is cleared, or it would be lost; if several are selected, only the first is kept.
        var position = isPartyEdit
            ? _filterSortModel.GetSelectedFilterElements(FilterSortEnum.FILTER_KIND.Position).FirstOrDefault()
            : null;
        _filterSortModel.ClearFilterWithProfileFlag(_data.IsProfile);
        // Setting is looked up again after the clearing, so the position goes into the setting as
        // it is now.
        if (position is not null)
            Setting.SelectedFilters.Add(position);
    }

    void OnClickOK()
    {
        // Saved before the answer, so that whoever waits for OK finds the new choice in the model.
        _filterSortModel.SaveFilterWithProfileFlag(_data.IsProfile);
        Answer(ButtonMode.OK);
    }

    void OnClickCancel()
    {
        // Undone before the answer, so that the caller doesn't see abandoned choices.
        _filterSortModel.ResetFilter();
        Answer(ButtonMode.CANCEL);
    }
}
