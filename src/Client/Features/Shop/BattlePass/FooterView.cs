/*
 * Shows a pass's end date beside the button for its paid course.
 */
using System.Globalization;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

public sealed class FooterView : BaseView
{
    readonly Label _endAtText = Ui.Text(Type.Tag with { Size = 26 }).High(52).Hidden();
    readonly CustomButton _purchaseButton = Ui.Gold("有料コースを購入", size: 34);

    public FooterView() => Ui.Row(_endAtText, Ui.Spacer(), _purchaseButton.Wide(480).High(88)).Object.Add(this);

    public Observable<Unit> OnPurchaseButtonClicked => _purchaseButton.Clicked;

    /// <summary>
    /// Also reveals the label, which starts hidden. The invariant culture keeps the date's
    /// separators and calendar independent of the device's settings.
    /// </summary>
    public void SetRemainingTime(DateTime end) =>
        (_endAtText.Text, _endAtText.Object.Active) = (
            string.Create(CultureInfo.InvariantCulture, $"開催期間：{end:yyyy/MM/dd HH:mm}まで"),
            true
        );

    /// <summary>
    /// The two flags are independent: isPurchasable allows clicks, while isBought picks the words
    /// and the style.
    /// </summary>
    public void SetPurchaseButton(string courseName, bool isPurchasable, bool isBought)
    {
        _purchaseButton.Say(isBought ? $"{courseName} 購入済" : $"{courseName}を購入").Interactable = isPurchasable;
        // The button still leads to the pass's shop, but no longer stands out.
        _purchaseButton.Get<ButtonFace>()!.Act = isBought ? Act.Secondary : Act.Gold;
    }
}
