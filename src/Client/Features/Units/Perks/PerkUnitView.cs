/*
 * Shows one slot of the perk party as a card that is either filled or empty. SetUnit switches
 * between the two states and can be called repeatedly as units come and go, while SetSelected
 * changes only the highlight. The view keeps no unit: it reports a click on the card and a click
 * on the perk button separately, and the subscriber has to know which unit the slot holds.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>A place for a unit that earns perks; empty until somebody takes it.</summary>
public sealed class PerkUnitView : BaseView
{
    /// <summary>
    /// The offsets in the constructor are fitted to this width: the icon has 106 on each side of
    /// its 140, and the perk button 46 on each side of its 260. A new width needs a new icon
    /// offset.
    /// </summary>
    public const float Width = 352;
    public const float Height = 380;

    readonly Card _card = Ui.Card();
    readonly CustomButton _button;
    readonly UnitIconPresenter _icon = new();
    readonly Label _name = Ui.Text(Type.Heading);
    readonly Label _level = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Label _emptyText = Ui.Text(Type.Heading with { Color = Palette.Quiet, Wrap = true }, "下から\nえらんでね");
    readonly CustomButton _perkButton = Ui.Secondary("パーク", Sign.Star, 28);

    public PerkUnitView()
    {
        // The whole card is the target for choosing the slot, so the icon's own button is switched
        // off.
        _button = Ui.Touchable(_card);
        _icon.SetButtonActive(false);
        this.Put(
                _card
                    .Put(
                        _icon.Spot(106, 24, 140, 140),
                        _name.Spot(16, 176, Width - 32, 44),
                        _level.Spot(16, 222, Width - 32, 40),
                        _emptyText.Spot(16, 90, Width - 32, 140),
                        _perkButton.Spot(46, 282, Width - 92, 72)
                    )
                    .Spot(0, 0, Width, Height)
            )
            .Sized(Width, Height);
    }

    public Observable<Unit> SelectObservable => _button.Clicked;
    public Observable<Unit> PerkButtonObservable => _perkButton.Clicked;

    public void SetUnit(UnitDTO? unit)
    {
        // The empty text covers the same area as the icon and name, from 90 to 230, so exactly one
        // of the two groups may be active.
        foreach (var part in (SceneObject[])[_icon, _name, _level, _perkButton])
            part.Active = unit is not null;
        _emptyText.Object.Active = unit is null;
        // The labels keep the last unit's text, which doesn't show while they are inactive and is
        // replaced before the next unit appears.
        if (unit is null)
            return;
        _icon.SetIcon(unit);
        _name.Text = unit.UnitMaster.Name;
        _level.Text = $"パークLv.{unit.PerkLevel}  {unit.PerkPassiveAbilityCodes.Count}個";
    }

    public void SetSelected(bool isSelected) => _card.Chosen = isSelected;
}
