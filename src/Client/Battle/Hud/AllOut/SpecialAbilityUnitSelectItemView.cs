/*
 * Draws one selectable face: the unit's icon, its HP gauge below and a badge that appears on
 * selection. The item presenter binds the icon and the gauge, and calls the methods here to switch
 * between selected, deselected and greyed out.
 */
using SkiaSharp;
using Tarvo.Presenter;
using Tarvo.View.Battle;

namespace Tarvo.View.AllOutBattle;

/// <summary>A unit with its HP, and a badge if it is to be replaced.</summary>
public sealed class SpecialAbilityUnitSelectItemView : BaseView
{
    const float Size = 168;

    readonly Badge _selectBadge = Ui.Badge("交代");

    /// <summary>
    /// The gauge starts at 168 + 22 = 190 and is 16 high, so it ends at 206, within the total
    /// height of 208.
    /// </summary>
    public SpecialAbilityUnitSelectItemView() =>
        this.Sized(Size, Size + 40)
            .Put(UnitIcon.Spot(0, 0, Size, Size), HPGauge.Spot(0, Size + 22, Size, 16))
            .Badged(_selectBadge.Hidden());

    public UnitIconPresenter UnitIcon { get; } = new();
    public UnitHPGaugeView HPGauge { get; } = new(Size, 16, hasElement: false);

    public void OnSelect() => SetSelected(true);

    public void OnDeselect() => SetSelected(false);

    void SetSelected(bool isSelected)
    {
        _selectBadge.Object.Active = isSelected;
        UnitIcon.View.SetSelectImage(isSelected);
    }

    public void SetInteractable(bool isInteractable)
    {
        UnitIcon.SetButtonInteractable(isInteractable);
        UnitIcon.View.UpdateUnitIconColor(isInteractable ? SKColors.White : SKColors.Gray);
    }
}
