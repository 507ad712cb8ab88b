/*
 * Lays out an icon, a name and two amounts in one row, which its presenter fills from the player's
 * record and the cost.
 */
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A material in a confirmation dialog: the amount that is needed, and the amount that the player has.</summary>
public sealed class RawMaterialItemView : BaseView
{
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _currentAmountText = Ui.Text(Type.Number);
    readonly Label _consumeCountText = Ui.Text(Type.Number with { Color = Palette.Quiet });

    public RawMaterialItemView() =>
        Ui.Row(Icon.Wide(68).High(68), _nameText.Grow(), Ui.Row(_currentAmountText, _consumeCountText).Gap(4)).FillAcross().With(this);

    public ItemIconPresenter Icon { get; } = new();

    public void SetName(string name) => _nameText.Text = name;

    /// <summary>
    /// The needed amount comes first in the parameters but second on screen: 5 and 1200 show as
    /// 1,200 and /5, with the separator of the current culture.
    /// </summary>
    public void Initialize(int consumeCount, int currentAmount)
    {
        (_currentAmountText.Text, _consumeCountText.Text) = ($"{currentAmount:N0}", $"/{consumeCount:N0}");
        // Having exactly enough is not a shortage: 5 of 5 stays plum, 4 of 5 turns coral.
        _currentAmountText.Color = currentAmount < consumeCount ? Palette.CoralDeep : Palette.Plum;
    }
}
