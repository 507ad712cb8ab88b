/*
 * Shows an item's level before and after a purchase on a card, with a line for each thing gained.
 * The caller supplies and fills the icon; Initialize sets the texts.
 */
using OverLimitItem = Tarvo.Data.UnitSealBuyConfirmationDialogData.OverLimitItem;

namespace Tarvo.View.Shop;

public sealed class OverLimitItemInfoView : BaseView
{
    public const float IconSize = 120;
    readonly Label _nameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _beforeText = Ui.Text(Type.Number);
    readonly Label _afterText = Ui.Text(Type.Number);
    readonly VerticalGroup _lines;

    public OverLimitItemInfoView(Component icon)
    {
        _lines = Ui.Column(Ui.Field(_nameText, Ui.BeforeAfter(_beforeText, _afterText))).Gap(4).Aligned(LayoutAlign.MiddleLeft);
        Ui.Card().Holding(Ui.Row(icon.Wide(IconSize).High(IconSize), _lines.Grow()).Gap(24)).Object.Add(this);
    }

    /// <summary>
    /// Adds the lines below those already in the column without clearing any, so each instance is
    /// meant for one call.
    /// </summary>
    public void Initialize(OverLimitItem item)
    {
        (_nameText.Text, _beforeText.Text, _afterText.Text) = (item.Target.Name, $"{item.Before}", $"{item.After}");
        foreach (var (name, amount) in item.Changes)
            _lines.Put(Ui.Text(Type.Caption, $"{name} × {amount}を獲得", TextAlign.MiddleLeft));
    }
}
