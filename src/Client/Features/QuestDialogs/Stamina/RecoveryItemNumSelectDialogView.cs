/*
 * Shows a quantity stepper and what the chosen quantity does to the player's gems or items and to
 * the stamina. Initialize stores the starting amounts, and SetUseNum calculates the amounts after
 * use from them. A change of the stepper goes out through ChangeValueObservable to the presenter,
 * which saves it in the model and calls SetUseNum.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The quantity, and the player's items and stamina before and after.</summary>
public sealed class RecoveryItemNumSelectDialogView : DialogView
{
    readonly Label _payStaminaDayText = Ui.Text(Type.Caption);
    readonly Label _itemNameText = Ui.Text(Type.Question, align: TextAlign.MiddleLeft);
    readonly Label _itemTransitionLabel = Ui.Text(Type.Caption, "", TextAlign.MiddleLeft);
    readonly Label _currentItemNumText = Number(TextAlign.MiddleRight);
    readonly Label _afterItemNumText = Number(TextAlign.MiddleLeft);
    readonly Label _currentStaminaText = Number(TextAlign.MiddleRight);
    readonly Label _afterStaminaText = Number(TextAlign.MiddleLeft);
    readonly Image _useItemImage = new() { TakesHits = false };
    readonly Image _useItemAlphaImage = new() { TakesHits = false };
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("回復する");
    readonly QuantityStepper _stepper = Ui.Stepper();
    /// <summary>
    /// These four values are the basis for SetUseNum. They keep the state from before the recovery,
    /// so changing the quantity back and forth doesn't add up errors.
    /// </summary>
    int _cost;
    int _recoveryValue;
    int _currentItemNum;
    int _currentStaminaNum;

    public RecoveryItemNumSelectDialogView() =>
        Body(
            Ui.Dialog(
                "スタミナ回復",
                1000,
                Ui.Row(_useItemImage.Sized(120, 120), Ui.Column(_itemNameText, _payStaminaDayText).Gap(4).Aligned(LayoutAlign.MiddleLeft))
                    .Gap(24),
                _stepper,
                Ui.Card()
                    .Holding(
                        Ui.Column(
                            Ui.Field(
                                _itemTransitionLabel,
                                _useItemAlphaImage.Room(48, 48),
                                Ui.BeforeAfter(_currentItemNumText, _afterItemNumText)
                            ),
                            Ui.Field("スタミナ", Ui.Item(Good.Berry, 48), Ui.BeforeAfter(_currentStaminaText, _afterStaminaText))
                        )
                    ),
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );

    /// <summary>All numbers have the same width, so that the arrows are aligned.</summary>
    static Label Number(TextAlign side) => Ui.Text(Type.Number, "", side).Wide(150);

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<int> ChangeValueObservable => _stepper.Changed;

    /// <summary>
    /// Has to run before SetUseNum. It fills the left side of both comparisons and leaves the right
    /// side to that method.
    /// </summary>
    public void Initialize(ItemMaster itemMaster, int cost, int itemNum, int maxNum, int stamina, int recoveryValue, bool isGem)
    {
        _stepper.SetRange(1, maxNum);
        (_cost, _currentItemNum, _currentStaminaNum, _recoveryValue) = (cost, itemNum, stamina, recoveryValue);
        (_currentItemNumText.Text, _currentStaminaText.Text) = ($"{itemNum:N0}", $"{stamina:N0}");
        _itemNameText.Text = itemMaster.Name;
        _itemTransitionLabel.Text = isGem ? "使用ジェム" : "使用アイテム";
        // The images load in the background, so the dialog can be used before they appear.
        SetImage(_useItemImage, itemMaster.AssetName).Forget();
        SetImage(_useItemAlphaImage, itemMaster.AlphaAssetName).Forget();
    }

    /// <summary>
    /// The daily limit applies to gems, so the line is hidden for items, although its text is still
    /// set. payStaminaNum is the number of uses left today, not the number used.
    /// </summary>
    public void SetPayStaminaNum(bool isGem, int payStaminaLimit, int payStaminaNum) =>
        _payStaminaDayText.Hidden(!isGem).Text = $"本日 あと{payStaminaNum}/{payStaminaLimit}回";

    /// <summary>
    /// Calculates from the stored amounts: 250 gems at 100 each and a quantity of 2 leave 50, and a
    /// stamina of 30 with 60 per use becomes 150. It doesn't check the range itself and relies on
    /// the limits given to the stepper.
    /// </summary>
    public void SetUseNum(int num)
    {
        _afterItemNumText.Text = $"{_currentItemNum - _cost * num:N0}";
        _afterStaminaText.Text = $"{_currentStaminaNum + _recoveryValue * num:N0}";
        // Keeps the stepper in line when the number comes from the model, as it does when the
        // dialog opens.
        _stepper.Value = num;
    }
}
