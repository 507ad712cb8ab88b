using Mirel.Engine;
using R3;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A saved formation, squad by squad.</summary>
public sealed class PresetDetailDialogView : DialogView
{
    const float BlockWidth = 620;
    const float BlockHeight = 244;

    static readonly ObjectTemplate _unitIcon = ObjectTemplate.Of<UnitIconParentPresenter>();

    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Panel _panel = Ui.Panel("");
    readonly GridGroup _root = Ui.Grid(2, BlockWidth, BlockHeight, 24);

    public PresetDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _root.Align = LayoutAlign.MiddleCenter;
        _root.Place.Stretch(40, 170, 40, 50);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(_panel.Put(_root, buttons).Sized(1400, 780));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(string presetName) => _panel.Title = presetName;

    /// <returns>Where the squad's units are put.</returns>
    public HorizontalGroup CreatePartyInfoItem(string name, int totalPower)
    {
        var units = Ui.Row();
        (units.Spacing, units.Align) = (20, LayoutAlign.MiddleLeft);
        _root.Put(
            Ui.Card(
                Ui.Text(Type.Heading, name, TextAlign.MiddleLeft).Spot(28, 14, 320, 44),
                Ui.Text(Type.Small, $"戦力 {totalPower:N0}", TextAlign.MiddleRight).Spot(350, 14, BlockWidth - 378, 44),
                units.Spot(36, 72, BlockWidth - 72, 150)
            )
        );
        return units;
    }

    public void ShowNobody(HorizontalGroup units) => units.Aligned(LayoutAlign.MiddleCenter).Put(Ui.Text(Type.Caption, "だれも いません"));

    public UnitIconParentPresenter CreateUnitIcon(HorizontalGroup units) => vInstantiate(_unitIcon, units).Get<UnitIconParentPresenter>()!;
}
