using Tarvo.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The tabs of the enhancement menus, with a hint at the last one on how to unlock it.</summary>
public sealed class MenuTabsView : BaseView
{
    readonly CanvasGroup _equipmentUnlockInfo = new() { Alpha = 0, BlocksHits = false };
    readonly Blinker _blinker = new(holdShown: 2, holdHidden: 0);

    readonly CustomToggle[] _tabs;

    /// <param name="tabs">In the order of the menus.</param>
    public MenuTabsView(CustomToggle[] tabs)
    {
        _tabs = tabs;
        var row = Ui.Tabs(tabs);
        row.Place.Stretch();
        var hint = UnlockHint.Saying("スターで解放");
        hint.Place.Pin(1, 0).At(6, -24).Sized(144, 30);
        this.Put(row, hint.With(_equipmentUnlockInfo));
    }

    public CustomToggle? GetMenuTab(MenuKind.MENU menuKind) => _tabs.ElementAtOrDefault((int)menuKind);

    /// <summary>Switches from the equipment's tab to its neighbour, silently: selecting the unit has already made a sound.</summary>
    public void ChangeToggleFocus()
    {
        var tab = GetMenuTab(MenuKind.MENU.LimitBreak)!;
        tab.SEMute = true;
        tab.IsOn = true;
        tab.SEMute = false;
    }

    public void SetInfoBlink(float fromValue, float toValue) => _blinker.Start(_equipmentUnlockInfo, fromValue, toValue, isAtOnce: false);

    public void StopInfoBlink() => SetInfo(1);

    public void HideInfo() => SetInfo(0);

    void SetInfo(float alpha)
    {
        _blinker.Stop();
        _equipmentUnlockInfo.Alpha = alpha;
    }
}
