/*
 * Lays out a dialog with a filter page and a sort page, of which one is active at a time. The
 * owner fills the pages with CreateFilterContents and CreateSortContents, which return the new
 * objects so that it can set them up, and calls Initialize to choose the page and start the
 * animation. Taps only go out through the observables: the view doesn't switch pages itself, so a
 * listener has to call ChangeTab.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A list's filter and sort order, each on a page of its own.</summary>
public sealed class FilterDialogView : DialogView
{
    const int SortColumns = 4;
    const float Width = 1220;
    const float PageHeight = 580;

    static readonly ObjectTemplate _groupTemplate = ObjectTemplate.Of<FilterListContentView>();
    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<FilterItemView>();

    readonly CustomToggle _filterToggle = Ui.Tab("絞る");
    readonly CustomToggle _sortToggle = Ui.Tab("並べる");
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _resetButton = Ui.Quiet("リセット");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _okButton = Ui.Primary("決定");
    readonly VerticalGroup _filterParent = Ui.Column().Named("Filters");
    /// <summary>
    /// Four cells of 258 and three gaps of 16 make 1080, the width of a filter group.
    /// </summary>
    readonly GridGroup _sortParent = Ui.Grid(SortColumns, 258, 68, 16).Named("Orders");
    readonly SceneObject _filterContents;
    readonly SceneObject _sortContents;

    public FilterDialogView()
    {
        (_filterContents, _sortContents) = (Ui.ScrollColumn(PageHeight, _filterParent), Ui.ScrollColumn(PageHeight, _sortParent));
        var sheet = Ui.Dialog(
            "リストの表示",
            Width,
            Ui.Tabs(_filterToggle, _sortToggle).Wide(720),
            _filterContents,
            _sortContents,
            _closeButton,
            Ui.Buttons(_resetButton, _cancelButton, _okButton)
        );
        // The pages differ in height. Keep the upper edge in place, so that the tabs don't move away from the mouse.
        sheet.Place.Pin(.5f, 1);
        // The sheet hangs from the top of this room of fixed height, so a lower page only moves
        // the sheet's bottom edge.
        var room = new SceneObject("Room").Put(sheet);
        room.Place.Sized(Width, 940);
        Body(room);
    }

    public Observable<bool> FilterToggleObservable => _filterToggle.Changed;
    public Observable<bool> SortToggleObservable => _sortToggle.Changed;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> OKButtonObservable => _okButton.Clicked;
    public Observable<Unit> ResetButtonObservable => _resetButton.Clicked;

    public void Initialize(bool isFilter)
    {
        ChangeTab(isFilter, forceChangeActive: true);
        ShowAnimation();
    }

    /// <param name="forceChangeActive">Also selects the tab, since the player hasn't tapped on it.</param>
    public void ChangeTab(bool isFilter, bool forceChangeActive)
    {
        // Set without notice, or the toggle's observable would report a tap that the player didn't
        // make.
        if (forceChangeActive)
            (isFilter ? _filterToggle : _sortToggle).SetWithoutNotify(true);
        (_filterContents.Active, _sortContents.Active) = (isFilter, !isFilter);
    }

    public IReadOnlyList<SceneObject> CreateFilterContents(int count) => Create(_groupTemplate, _filterParent, count);

    public IReadOnlyList<SceneObject> CreateSortContents(int count) => Create(_itemTemplate, _sortParent, count);

    /// <summary>
    /// Adds to what the parent already holds and clears nothing, so a second call appends. The list
    /// is in order of creation, and empty for a count of 0.
    /// </summary>
    List<SceneObject> Create(ObjectTemplate template, SceneObject parent, int count)
    {
        List<SceneObject> made = [];
        for (var i = 0; i < count; i++)
            made.Add(vInstantiate(template, parent));
        return made;
    }
}
