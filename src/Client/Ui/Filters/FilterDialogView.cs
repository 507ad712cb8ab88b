using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>What a list shows and in which order: a page for each.</summary>
public sealed class FilterDialogView : DialogView
{
    const int SortColumns = 4;

    static readonly ObjectTemplate _groupTemplate = ObjectTemplate.Of<FilterListContentView>();
    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<FilterItemView>();

    readonly CustomToggle _filterToggle = Ui.Tab("しぼる");
    readonly CustomToggle _sortToggle = Ui.Tab("ならべる");
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 64);
    readonly CustomButton _resetButton = Ui.Quiet("リセット");
    readonly CustomButton _cancelButton = Ui.Quiet("キャンセル");
    readonly CustomButton _okButton = Ui.Primary("OK");
    readonly VerticalGroup _filterParent = Ui.Column().Named("Filters");
    readonly GridGroup _sortParent = Ui.Grid(SortColumns, 258, 68, 16).Named("Orders");
    readonly SceneObject _filterContents;
    readonly SceneObject _sortContents;

    public FilterDialogView()
    {
        _filterParent.Align = _sortParent.Align = LayoutAlign.UpperCenter;
        _filterParent.Padding = new Padding(0, 0, 8, 16);
        _sortParent.Padding = new Padding(0, 0, 12, 16);
        (_filterContents, _sortContents) = (Ui.Scroll(_filterParent), Ui.Scroll(_sortParent));
        foreach (var page in (SceneObject[])[_filterContents, _sortContents])
            page.Place.Stretch(60, 176, 72, 148);
        var tabs = Ui.Tabs(_filterToggle, _sortToggle);
        tabs.Place.Pin(.5f, 1).At(0, -60).Sized(720, 68);
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _closeButton.Place.Pin(1, 1).At(-28, -28);
        var buttons = Ui.Buttons(_resetButton, _cancelButton, _okButton);
        buttons.Place.Pin(.5f, 0).At(0, 44).Sized(1080, 104);
        Body(Ui.Panel("リストの表示", _filterContents, _sortContents, tabs, _closeButton, buttons).Sized(1220, 960));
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

    /// <param name="forceChangeActive">The tab follows, too: nobody has tapped on it.</param>
    public void ChangeTab(bool isFilter, bool forceChangeActive)
    {
        if (forceChangeActive)
            (isFilter ? _filterToggle : _sortToggle).SetWithoutNotify(true);
        (_filterContents.Active, _sortContents.Active) = (isFilter, !isFilter);
    }

    public IReadOnlyList<SceneObject> CreateFilterContents(int count) => Create(_groupTemplate, _filterParent, count);

    public IReadOnlyList<SceneObject> CreateSortContents(int count) => Create(_itemTemplate, _sortParent, count);

    List<SceneObject> Create(ObjectTemplate template, SceneObject parent, int count)
    {
        List<SceneObject> made = [];
        for (var i = 0; i < count; i++)
            made.Add(vInstantiate(template, parent));
        return made;
    }
}
