/*
 * Wraps a toggle that Initialize replaces with a named one, so OnToggleValueChangeObservable must
 * be read after that.
 */
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaTypeTabItemView : BaseView
{
    CustomToggle _toggle = Ui.Tab("");

    public GachaTypeTabItemView() => this.Sized(200, 68);

    public bool IsOn => _toggle.IsOn;
    public Observable<bool> OnToggleValueChangeObservable => _toggle.Changed;

    public void Initialize(string name, ToggleGroup toggleGroup, bool isOn)
    {
        _toggle = Ui.Tab(name);
        _toggle.Place.Stretch();
        this.Put(_toggle);
        _toggle.Object.SetFirst();
        // Setting the first state silently keeps it from being reported as a choice by the player.
        _toggle.SetWithoutNotify(isOn);
        _toggle.Group = toggleGroup;
    }
}
