/*
 * Frames the panel list in a dialog with a title, tabs and a close button. The list places the
 * tabs and the button within its own layout.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A tab for each panel, and the open one below.</summary>
public sealed class PanelMissionListDialogView : DialogView
{
    static readonly ObjectTemplate _tabPrefab = ObjectTemplate.Of<MissionCategoryTabPresenter>();

    readonly HorizontalGroup _tabParent = Ui.Row().Gap(20).Aligned(LayoutAlign.MiddleLeft).Named("Tabs");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Panel _panel;

    public PanelMissionListDialogView(PanelMissionListView list)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        list.PutAround(_tabParent.With(Group), _closeButton);
        _panel = Ui.Dialog("パネルミッション", 1720, list);
        Body(_panel);
    }

    /// <summary>
    /// Shared by the tabs, which get it from the presenter. Its initializer runs before the
    /// constructor body, which adds it to the tab row.
    /// </summary>
    public ToggleGroup Group { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>
    /// Adds the new tab to the row, so the order of calls is the order of tabs.
    /// </summary>
    public MissionCategoryTabPresenter CreateTab() => vInstantiate(_tabPrefab, _tabParent).Get<MissionCategoryTabPresenter>()!;

    public void SetTitle(string title) => _panel.Title = title;
}
