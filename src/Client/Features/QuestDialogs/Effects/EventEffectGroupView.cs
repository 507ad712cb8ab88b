using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model.Dialog;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>One kind of bonus: what it raises, who brings it, and all of it together.</summary>
public sealed class EventEffectGroupView : BaseView
{
    const float IconSize = 100;
    const float TargetSize = 60;

    readonly GridGroup _icons = Ui.Grid(9, IconSize, IconSize + 34, 12);
    readonly HorizontalGroup _targets = Ui.Row();
    readonly Label _label = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _totalLabel = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _dontHaveEffectGroupObj = Ui.Text(Type.Small with { Color = Palette.Quiet }, "もっていません");
    int _count;

    public EventEffectGroupView()
    {
        _icons.Align = LayoutAlign.UpperLeft;
        (_targets.Spacing, _targets.Align) = (8, LayoutAlign.MiddleLeft);
        var card = Ui.Card(
            _label.Spot(28, 12, 330, 52),
            _targets.Spot(370, 6, 380, 64),
            _totalLabel.Spot(770, 12, 230, 52),
            _dontHaveEffectGroupObj.Spot(28, 78, 970, 60),
            _icons.Spot(24, 78, 1000, 200)
        );
        card.Place.Stretch();
        this.Put(card).Sized(1040, 160);
    }

    public void Initialize(string labelText, string totalValueText, bool isNoRate)
    {
        (_label.Text, _totalLabel.Text) = (labelText, totalValueText);
        _totalLabel.Color = isNoRate ? Palette.Quiet : Palette.MintDeep;
    }

    public void AddTarget(ItemDTO item) =>
        Icon<ItemIconPresenter>(TargetRoom(), ItemIconView.Size, TargetSize).Initialize(item, 0, raycastTarget: true);

    public void AddTarget(SealMaster? seal) => SealIcon(TargetRoom(), TargetSize).SetData(seal, isUnknown: false);

    SceneObject TargetRoom()
    {
        var room = new SceneObject("Target");
        room.Place.Sized(TargetSize, TargetSize);
        _targets.Put(room);
        return room;
    }

    static T Icon<T>(SceneObject room, float own, float size)
        where T : Component, new() => ObjectTemplate.Of<T>().Copy<T>(room).Shown(own, size);

    static SealIconPresenter SealIcon(SceneObject room, float size)
    {
        var icon = Icon<SealIconPresenter>(room, SealIconView.Size, size);
        icon.Initialize();
        return icon;
    }

    /// <summary>The player's own unit or seal where the effect is theirs.</summary>
    public void AddIcon(EventEffect effect, bool isRate)
    {
        var (cell, room) = (new SceneObject("Effect"), new SceneObject("Icon"));
        cell.Place.Sized(IconSize, IconSize + 34);
        room.Place.At(0, 17);
        _icons.Put(cell.Put(room));
        if (effect.Seal is { } seal)
            SealIcon(room, IconSize).SetData(seal, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
        else if (effect.SealMaster is { } sealMaster)
            SealIcon(room, IconSize).SetData(sealMaster, isUnknown: false);
        else if (effect.Unit is { } unit)
            Icon<UnitIconPresenter>(room, UnitIconView.Size, IconSize).SetIcon(unit);
        else if (effect.UnitMaster is { } unitMaster)
            Icon<UnitIconPresenter>(room, UnitIconView.Size, IconSize).SetIconWithMaster(unitMaster);
        if (effect.Value > 0)
            cell.Put(
                Ui.Text(Type.Small with { Size = 22 }, EventEffectValues.Text(effect.Value, isRate))
                    .Placed(static p => p.At(0, -52).Sized(IconSize, 30))
            );
        _count++;
    }

    /// <summary>As high as its icons need.</summary>
    public void SetContentSize()
    {
        _dontHaveEffectGroupObj.Object.Active = _count == 0;
        var rows = Math.Max(1, (_count + 8) / 9);
        Place.Size = new(1040, _count == 0 ? 150 : 92 + rows * (IconSize + 46));
    }
}
