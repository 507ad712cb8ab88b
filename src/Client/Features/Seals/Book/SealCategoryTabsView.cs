using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>Tabs below each other, of which one is on.</summary>
public sealed class SealCategoryTabsView : BaseView
{
    const float Width = 190;
    const float Height = 116;
    const float Pitch = 138;

    readonly ToggleGroup _toggleGroup = new();
    int _count;

    public SealCategoryTabsView() => this.With(_toggleGroup);

    /// <summary>Tells when the tab is switched.</summary>
    public Observable<bool> CreateTab(int hue, string label, bool isOn)
    {
        var (on, off) = (BookArt.Tab(hue, true), BookArt.Tab(hue, false));
        on.TakesHits = off.TakesHits = true;
        on.Place.Stretch();
        off.Place.Stretch();
        var tab = new CustomToggle
        {
            OnSeTypeValue = CustomButton.SE_TYPE.SELECT,
            OnGameObject = on.Object,
            OffGameObject = off.Object,
        };
        tab.Put(off, on, Ui.Text(Type.Heading with { Size = 24 }, label).Spot(56, 0, Width - 64, Height));
        this.Put(tab.Named(label).Spot(0, _count++ * Pitch, Width, Height));
        tab.Group = _toggleGroup;
        tab.SetWithoutNotify(isOn);
        tab.SwitchGameObject(isOn);
        return tab.Changed;
    }
}
