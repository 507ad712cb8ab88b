using Mirel.Engine;
using R3;

namespace Tarvo.View.Shared;

/// <summary>A page of settings that are on or off.</summary>
public sealed class SwitchesView : BaseView
{
    readonly VerticalGroup _rows = SettingRow.Page();

    public SwitchesView()
    {
        Place.Stretch();
        this.Put(_rows);
    }

    /// <summary>Answers what the player changes it to.</summary>
    public Observable<bool> Add(string name, string about, bool isOn)
    {
        var toggle = Ui.Switch(isOn);
        toggle.Object.Name = name;
        _rows.Put(SettingRow.Of(name, about, toggle));
        return toggle.Changed;
    }
}
