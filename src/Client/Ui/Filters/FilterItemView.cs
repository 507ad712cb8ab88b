/*
 * Shows one chip in either of two roles, set by the Initialize overload: a filter value that
 * switches on and off, or a sort order drawn as a radio button.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A filter value or a sort order.</summary>
public sealed class FilterItemView : BaseView
{
    readonly CustomToggle _toggle = Ui.Chip("");
    readonly ChipFace _face;
    /// <summary>
    /// The order that this item stands for, not the one in use, which is _selectedKind.
    /// </summary>
    FilterSortEnum.SORT_KIND _currentKind;
    FilterSortEnum.SORT_KIND _selectedKind;

    public FilterItemView()
    {
        _face = _toggle.Get<ChipFace>()!;
        _toggle.Place.Stretch();
        this.Put(_toggle);
    }

    /// <summary>Sends each change that the player makes.</summary>
    public Observable<bool> ToggleObservable => _toggle.Changed;

    public void Initialize(string label, bool isOn, bool isEnable)
    {
        (_face.Text, _face.IsRadio) = (label, false);
        _toggle.SetWithoutNotify(isOn);
        _toggle.Interactable = isEnable;
    }

    /// <summary>The current sort order can't be selected again.</summary>
    public void Initialize(FilterSortEnum.SORT_KIND kind, FilterSortEnum.SORT_KIND selectedKind)
    {
        // Must be set before UpdateSelectedSortKind compares against it.
        _currentKind = kind;
        (_face.Text, _face.IsRadio) = (kind.GetValue<string>("LABEL") ?? "", true);
        _toggle.SetWithoutNotify(kind == selectedKind);
        UpdateSelectedSortKind(selectedKind);
    }

    public void UpdateSelectedSortKind(FilterSortEnum.SORT_KIND selectedKind)
    {
        _selectedKind = selectedKind;
        // Changes only the lock. The item that was selected before stays marked until ToggleOff.
        _toggle.Interactable = _selectedKind != _currentKind;
    }

    public void ToggleOff() => _toggle.SetWithoutNotify(false);
}
