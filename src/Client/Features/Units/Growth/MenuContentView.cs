/*
 * Keeps the growth menus in one spot and shows the one whose tab is chosen. A tab only sends its
 * kind; MenuContentPresenter passes it to the model and calls ShowMenu when the model reports the
 * change. Tabs, contents and the values of MenuKind.MENU are matched by index, so their orders
 * must agree.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Scene;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The ways to grow, one tab each, in place of the list.</summary>
public sealed class MenuContentView : BaseView
{
    readonly CustomToggle[] _tabs = [.. Enum.GetValues<MenuKind.MENU>().Select(static kind => Ui.Tab(kind.GetValue<string>("LABEL")!))];
    readonly SceneObject[] _contents;
    readonly Signal<MenuKind.MENU> _menu = new();

    /// <param name="contents">In the order of the menus.</param>
    public MenuContentView(params SceneObject[] contents)
    {
        _contents = contents;
        var panel = Ui.Panel(null, Ui.Tabs(_tabs).Spot(44, 36, GrowthMenuView.Width, 76));
        panel.TakesHits = true;
        panel.Place.Stretch();
        foreach (var content in contents)
        {
            // The contents share one spot, so they start hidden until ShowMenu picks one.
            content.Active = false;
            panel.Put(content.Spot(44, 134, GrowthMenuView.Width, GrowthMenuView.Height));
        }
        this.Put(panel);
        for (var i = 0; i < _tabs.Length; i++)
        {
            var kind = (MenuKind.MENU)i;
            // A switch turns one tab on and another off; the filter lets only the first of these
            // send a kind.
            _tabs[i].Changed.Where(static isOn => isOn).Subscribe(_ => _menu.Send(kind));
        }
    }

    public Observable<MenuKind.MENU> MenuObservable => _menu;

    public void SetActive(bool isActive) => Object.Active = isActive;

    public void ShowMenu(MenuKind.MENU kind)
    {
        for (var i = 0; i < _contents.Length; i++)
        {
            // Setting the tab with notification would send the kind again, back to the model that
            // asked for this change.
            _tabs[i].SetWithoutNotify(i == (int)kind);
            _contents[i].Active = i == (int)kind;
        }
    }

    /// <summary>Most units get their equipment with a star.</summary>
    public void SetLock(MenuKind.MENU kind, bool isLock) => _tabs[(int)kind].Interactable = !isLock;
}
