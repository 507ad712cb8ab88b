/*
 * Builds a dialog with a row of toggles above one recycling list that the tabs share. Initialize
 * decides which toggles show and how much room the list gets, from the row counts of the shown
 * tabs. After that the presenter drives it: SetSelectTab stores the tab, and UpdateItemData uses
 * it to choose the row template. Toggles report back through OnTabToggleChanged and change no rows
 * themselves.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.View.Battle;

/// <summary>Lists in tabs; a single list has no tab. The dialog is as high as its longest list, up to a few rows.</summary>
public sealed class PauseTabListDetailDialogView : DialogView
{
    const float Space = 20;
    const float MostRows = 4.5f;

    /// <summary>
    /// The toggles are made from these entries, and UpdateItemData ignores a tab that has none, so
    /// a new tab needs an entry here.
    /// </summary>
    static readonly Dictionary<TAB, (string Name, ObjectTemplate Row)> _tabs = new()
    {
        [TAB.Buff] = ("効果", ObjectTemplate.Of<PauseBuffListItemPresenter>()),
        [TAB.Leader] = ("リーダー・パッシブ", ObjectTemplate.Of<PauseLeaderListItemPresenter>()),
    };

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _cancelButton = new OutsideButton();
    readonly Dictionary<TAB, CustomToggle> _tabToggles = _tabs.ToDictionary(static tab => tab.Key, static tab => Ui.Tab(tab.Value.Name));
    readonly HorizontalGroup _togglesParent;
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Space);
    readonly EmptyNote _none = Ui.Empty("いまは、なにもかかっていません。");
    readonly LayoutElement _room = new();
    TAB _currentTab;

    public PauseTabListDetailDialogView()
    {
        _togglesParent = Ui.Tabs([.. _tabToggles.Values]);
        (_infiniteScroll.ScrollItemOffset, _infiniteScroll.ContentMargin) = (new(0, Space), default);
        _room.FillAcross().InTray().Put(_infiniteScroll.Placed(static p => p.Stretch()), _none.Hidden());
        this.Put(_cancelButton);
        Body(
            Ui.Dialog(
                "かかっている効果",
                PauseListItemView.Width + 140,
                _togglesParent.High(68).FillAcross(),
                _room,
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;

    /// <summary>A click outside the dialog.</summary>
    public Observable<Unit> onClick_CancelButton => _cancelButton.Clicked;

    /// <summary>
    /// Only a toggle that turns on is reported; the one that turns off in exchange is filtered out.
    /// </summary>
    public Observable<TAB> OnTabToggleChanged =>
        _tabToggles.Select(static tab => tab.Value.ValueObservable.Where(static isOn => isOn).Select(_ => tab.Key)).Merge();

    public void Initialize(PauseTabListDetailDialogData data)
    {
        ShowTabs(data.ShowTabs);
        // A tab without a list counts as 0 rows, and DefaultIfEmpty keeps Max from throwing when
        // no tab is shown.
        var rows = data.ShowTabs.Select(tab => data.ListData.GetValueOrDefault(tab)?.Count ?? 0).DefaultIfEmpty().Max();
        // One row still gets the room of 2, and 7 rows get that of 4.5; the others are reached by
        // scrolling.
        _room.High(Math.Clamp(rows, 2, MostRows) * (PauseListItemView.Height + Space) + Space);
    }

    void ShowTabs(IReadOnlyList<TAB> showTabs)
    {
        foreach (var (tab, toggle) in _tabToggles)
            toggle.Object.Active = showTabs.Contains(tab);
        // With a single tab there is nothing to choose, so the whole bar is hidden.
        _togglesParent.Object.Active = showTabs.Count > 1;
        if (showTabs is [var first, ..] && _tabToggles.TryGetValue(first, out var chosen))
            chosen.IsOn = true;
    }

    public void SetSelectTab(TAB tab) => _currentTab = tab;

    /// <summary>Shows these rows from the start, in the selected tab's layout.</summary>
    public void UpdateItemData(IReadOnlyList<object> rows)
    {
        if (!_tabs.TryGetValue(_currentTab, out var tab))
            return;
        _none.Object.Active = rows.Count == 0;
        // The template has to fit the new rows, so it is set before they are handed over.
        _infiniteScroll.Fill(tab.Row);
        Log.Info($"OnChangedModelTabData + :{_infiniteScroll.ScrollItemObjects.Count}");
        _infiniteScroll.UpdateItemData(rows);
    }
}
