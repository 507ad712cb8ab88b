/*
 * Shows the currency icon beside two lines, the amount owned and the amount required.
 * SetRequiredMoney fills them for a step, and SetMaxLevelRequiredMoney puts dashes there instead.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Model;

namespace Tarvo.View;

/// <summary>The currency that a step costs, below the amount that the player has: green if that is enough, red if not.</summary>
public sealed class MoneyRowView : BaseView
{
    [Inject]
    readonly TemplateColors _templateColors;

    readonly Image _currencyImage = new() { TakesHits = false };
    readonly Label _haveMoneyText = Ui.Text(Type.Small, "---", TextAlign.MiddleRight);
    readonly Label _requiredMoneyText = Ui.Text(Type.Small, "---", TextAlign.MiddleRight);

    public MoneyRowView()
    {
        var lines = Ui.Column(Line("所持", _haveMoneyText), Ui.Rule(0).High(3).FillAcross(), Line("必要", _requiredMoneyText)).Gap(4);
        Ui.Row(_currencyImage.Wide(64).High(64).Hidden(), lines.Grow()).Gap(12).With(this);

        static HorizontalGroup Line(string name, Label amount) => Ui.Row(Ui.Text(Type.Note, name), amount.Grow()).Gap(8).FillAcross();
    }

    /// <param name="money">Null for a step that costs no currency.</param>
    public void SetRequiredMoney(Cost? money)
    {
        _currencyImage.Object.Active = money is not null;
        // The image is not awaited, so the texts below change at once, even if the picture comes
        // later.
        if (money is { Item.ItemMaster: var currency })
            SetImage(_currencyImage, currency.AlphaAssetName).Forget();
        _haveMoneyText.Text = Utility.QuantityTextFormatter(money?.Item.Quantity ?? 0);
        // Null does not match the pattern, so a step without currency shows 0 and 0 in the colour
        // for enough.
        _haveMoneyText.Color = _templateColors.GetColor(money is { IsOwned: false } ? "Warning" : "True");
        _requiredMoneyText.Text = $"{money?.Amount ?? 0:N0}";
    }

    public void SetMaxLevelRequiredMoney()
    {
        // The amount may still have the warning colour from the step shown before, so the colour
        // is reset along with the text.
        _currencyImage.Object.Active = false;
        _haveMoneyText.Text = _requiredMoneyText.Text = "---";
        _haveMoneyText.Color = Palette.Plum;
    }
}
