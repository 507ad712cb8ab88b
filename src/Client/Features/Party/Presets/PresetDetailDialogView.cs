/*
 * Lays out a panel with a grid of squad cards above a close button. The presenter sets the title
 * through Initialize and then calls CreatePartyInfoItems once for each squad, which fills the two
 * columns row by row.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A saved formation, squad by squad.</summary>
public sealed class PresetDetailDialogView : DialogView
{
    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<PresetDetailItemPresenter>();

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Panel _panel = Ui.Panel("");
    readonly GridGroup _root = Ui.Grid(2, PresetDetailItemView.Width, PresetDetailItemView.Height, 24);

    public PresetDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _root.Align = LayoutAlign.MiddleCenter;
        // Four cards take 2 * 620 + 24 = 1264 across and 2 * 244 + 24 = 512 down. Larger cards
        // must still fit the panel within these margins.
        _root.Place.Stretch(40, 170, 40, 50);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(_panel.Put(_root, buttons).Sized(1400, 780));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(string presetName) => _panel.Title = presetName.WithoutTags();

    public PresetDetailItemPresenter CreatePartyInfoItems() => vInstantiate(_itemTemplate, _root).Get<PresetDetailItemPresenter>()!;
}
