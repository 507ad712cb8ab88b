/*
 * Builds a chip for each value of one filter kind and writes each tap straight to the
 * FilterSortModel. A chosen value is saved as text: the value itself, or for roles its index.
 * IsOnFilter reads that form and OnChangeFilterElement writes it, so the two must change together.
 */
using System.Globalization;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using FilterElement = Tarvo.Data.FilterSortSetting.FilterElement;

namespace Tarvo.Presenter;

/// <summary>A group of filter values. Each change goes into the setting at once, and the dialog keeps or discards them all.</summary>
public sealed class FilterListContentPresenter(FilterListContentView view, FilterSortModel filterSortModel)
{
    /// <summary>
    /// Initialize adds to this list and nothing empties it, so call Initialize once for each
    /// presenter.
    /// </summary>
    readonly List<FilterItemPresenter> _filterItemPresenters = [];
    FilterSortEnum.FILTER_KIND _currentKind;
    bool _isProfile;

    public void Initialize(
        FilterSortEnum.FILTER_KIND kind,
        IReadOnlyList<string> filterElements,
        IReadOnlyList<FilterElement> selected,
        bool isProfile
    )
    {
        (_currentKind, _isProfile) = (kind, isProfile);
        view.Initialize(kind.GetValue<string>("LABEL") ?? "");
        // In the party editor, the place that is being filled determines the position.
        var isEnable = !(filterSortModel.IsPartyEdit && kind == FilterSortEnum.FILTER_KIND.Position);
        // The index pairs each new object with its value. For roles it is also what gets saved, so
        // reordering the values would change the meaning of saved filters.
        foreach (var (index, thing) in view.CreateFilterItems(filterElements.Count).Index())
        {
            var value = filterElements[index];
            var item = new FilterItemPresenter(thing.Get<FilterItemView>()!);
            item.Initialize(GetLabel(kind, value), selected.Any(element => IsOnFilter(kind, element, value, index)), isEnable);
            item.ToggleObservable.Subscribe(isOn => OnChangeFilterElement(isOn, kind, value, index));
            _filterItemPresenters.Add(item);
        }
    }

    /// <param name="isPartyEdit">Whether to keep the values that can't be changed.</param>
    public void ClearFilter(bool isPartyEdit)
    {
        // ToggleOff doesn't notify, so this clears only the chips on screen. The setting has to be
        // cleared separately.
        foreach (var item in _filterItemPresenters)
            if (!isPartyEdit || item.IsEnable)
                item.ToggleOff();
    }

    /// <summary>
    /// Turns a stored value into display text, such as "3" into "3弾" for a volume. An unknown
    /// optional filter or a missing label gives an empty text.
    /// </summary>
    public static string GetLabel(FilterSortEnum.FILTER_KIND kind, string attributeValue) =>
        kind switch
        {
            FilterSortEnum.FILTER_KIND.Other => Enum.TryParse<FilterSortEnum.OTHER_FILTER>(attributeValue, out var other)
                ? other.GetValue<string>("LABEL") ?? ""
                : "",
            FilterSortEnum.FILTER_KIND.Volume => attributeValue switch
            {
                FilterMasterModel.EXTRA_NUMBER_TEXT => "エクストラ",
                FilterMasterModel.COLLAB_NUMBER_TEXT => "SP",
                _ => attributeValue + "弾",
            },
            _ => attributeValue,
        };

    /// <summary>Roles are saved by their index in the group.</summary>
    public static bool IsOnFilter(FilterSortEnum.FILTER_KIND kind, FilterElement filterElement, string attributeValue, int index)
    {
        if (kind != FilterSortEnum.FILTER_KIND.Role)
            return filterElement.Element == attributeValue;
        // A saved "2" selects the third role, whatever its name is.
        if (int.TryParse(filterElement.Element, CultureInfo.InvariantCulture, out var chosen))
            return chosen == index;
        filterElement.Element = index.ToString(CultureInfo.InvariantCulture);
        return true;
    }

    void OnChangeFilterElement(bool isOn, FilterSortEnum.FILTER_KIND kind, string attributeValue, int index)
    {
        // Must match the form that IsOnFilter compares with.
        var text = kind == FilterSortEnum.FILTER_KIND.Role ? index.ToString(CultureInfo.InvariantCulture) : attributeValue;
        // Passes on the element that the setting already holds, if there is one with this text. A
        // new one is made only for a value that isn't there yet.
        var element = filterSortModel.GetFilterElements(_currentKind, _isProfile).FirstOrDefault(known => known.Element == text)
            ?? new FilterElement(kind, text);
        filterSortModel.SetFilterWithProfileFlag(kind, isOn, element, attributeValue, index, _isProfile);
    }
}
