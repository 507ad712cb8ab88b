using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The bonuses of an event: what the player's own units and seals bring, or all that there is.</summary>
public sealed class EventEffectDialogView : DialogView
{
    readonly VerticalGroup[] _contents = [Ui.Column(), Ui.Column()];
    readonly CustomToggle _toggle = Ui.Check("ぜんぶ みる");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public EventEffectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var panel = Ui.Dialog("イベントボーナス", 1200, 900, Ui.Buttons(_closeButton));
        foreach (var (index, content) in _contents.Index())
        {
            (content.Align, content.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
            var scroll = Ui.Scroll(content);
            scroll.Place.Stretch(56, 176, 76, 124);
            panel.Put(scroll);
            _toggle.Changed.Subscribe(isOn => scroll.Object.Active = isOn == (index == 1));
            scroll.Object.Active = index == 0;
        }
        Body(panel.Put(_toggle.Spot(820, 60, 320, 56)));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public EventEffectGroupView CreateGroup(bool isAll)
    {
        var group = new EventEffectGroupView();
        _contents[isAll ? 1 : 0].Put(group);
        return group;
    }
}
