/*
 * Draws one squad's card: its name, its total power and a row of unit icons. The caption for an
 * empty squad shares the icons' place and shows until the first icon is made, so a squad without
 * units needs no extra call.
 */
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>One squad of a saved formation.</summary>
public sealed class PresetDetailItemView : BaseView
{
    /// <summary>
    /// The detail dialog's grid takes its cell size from these two.
    /// </summary>
    public const float Width = 620;
    public const float Height = 244;

    static readonly ObjectTemplate _unitIcon = ObjectTemplate.Of<UnitIconParentPresenter>();

    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _powerText = Ui.Text(Type.Small, align: TextAlign.MiddleRight);
    readonly Label _nobodyText = Ui.Text(Type.Caption, "だれもいません");
    readonly HorizontalGroup _iconRoot = Ui.Row().Gap(20).Aligned(LayoutAlign.MiddleLeft);

    /// <summary>
    /// The power ends at 350 + (620 - 378) = 592, which leaves 28 on the right, like the name's 28
    /// on the left.
    /// </summary>
    public PresetDetailItemView() =>
        this.With(new Card())
            .Put(
                _nameText.Spot(28, 14, 320, 44),
                _powerText.Spot(350, 14, Width - 378, 44),
                _nobodyText.Spot(36, 72, Width - 72, 150),
                _iconRoot.Spot(36, 72, Width - 72, 150)
            );

    public void Initialize(string name, int totalPower) => (_nameText.Text, _powerText.Text) = (name, $"戦力 {totalPower}");

    public UnitIconParentPresenter CreateUnitIcon()
    {
        _nobodyText.Object.Active = false;
        return vInstantiate(_unitIcon, _iconRoot).Get<UnitIconParentPresenter>()!;
    }
}
