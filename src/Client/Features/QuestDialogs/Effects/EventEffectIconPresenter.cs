using Tarvo.Model.Dialog;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A unit or a seal with its bonus, or an item that the bonus raises.</summary>
public sealed class EventEffectIconPresenter : BasePresenter
{
    readonly EventEffectIconView _view;

    public EventEffectIconPresenter(float size) => (_view = new(size)).Object.Add(this);

    /// <summary>Shows the player's own unit or seal if the effect has one.</summary>
    public void Initialize(EventEffect effect, bool isRate)
    {
        if (effect.Seal is { } seal)
            SealIcon().SetData(seal, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
        else if (effect.SealMaster is { } sealMaster)
            SealIcon().SetData(sealMaster, isUnknown: false);
        else if (effect.Unit is { } unit)
            _view.CreateIcon<UnitIconPresenter>(UnitIconView.Size).SetIcon(unit);
        else if (effect.UnitMaster is { } unitMaster)
            _view.CreateIcon<UnitIconPresenter>(UnitIconView.Size).SetIconWithMaster(unitMaster);
        _view.SetValue(effect.Value > 0 ? EventEffectValues.Text(effect.Value, isRate) : "");
    }

    public void Initialize(ItemDTO item) => _view.CreateIcon<ItemIconPresenter>(ItemIconView.Size).Initialize(item, 0, raycastTarget: true);

    SealIconPresenter SealIcon()
    {
        var icon = _view.CreateIcon<SealIconPresenter>(SealIconView.Size);
        icon.Initialize();
        return icon;
    }
}
